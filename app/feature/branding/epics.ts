import { EMPTY, filter, forkJoin, map, mergeMap, of, takeUntil } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { clearData } from '@/core/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { updateGroupSettings } from '@/base/settings/actions';
import * as Group from '@/base/settings/selectors';
import * as User from '@/base/account/selectors';
import { getGroupSettings, saveBrandingSettings, updateBranding, updateBrandingAssets } from './actions';
import * as WhiteLabel from './selectors';

/** Without an answer the stored settings and branding stay. */
export const groupSettingsEpic: AppEpic = (action$, store, { groupService }) =>
  action$.pipe(
    ofAction(getGroupSettings),
    mergeMap(() => {
      const state = store.getState();
      return groupService.getSettings$(state.user.groupID).pipe(
        mergeMap(({ data }) => [updateGroupSettings(User.signedInId(state), data), updateBranding()]),
        takeUntil(action$.pipe(ofAction(clearData))),
        orFail(),
      );
    }),
  );

const takeOver: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(updateBranding),
    mergeMap(() => {
      const state = store.getState();
      const settings = Group.settings(state);
      if (!settings?.themes) return EMPTY;
      const { hasLogo, logoUrl, groupName, themes } = settings;
      return of(
        saveBrandingSettings({
          isAppCustom: WhiteLabel.isPublished(state),
          hasLogo,
          groupLogoUri: logoUrl ?? null,
          groupName,
          splashBackground: themes.splashBackground,
          topBarColor: themes.topBarColor,
        }),
        updateBrandingAssets(),
      );
    }),
  );

const fetchPictures: AppEpic = (action$, store, { ImageCache, fileService }) => {
  /** Empty for a picture that the business doesn't have. */
  const address$ = (id?: number) => (id ? fileService.getUrl$(id).pipe(map(WhiteLabel.getUrl)) : of(''));
  return action$.pipe(
    ofAction(updateBrandingAssets),
    map(() => store.getState()),
    filter((state) => WhiteLabel.isPublished(state) && !WhiteLabel.assetsIsUpToDate(state)),
    mergeMap((state) =>
      forkJoin({
        iconUrl: address$(WhiteLabel.iconID(state)),
        tallLogoUrl: address$(WhiteLabel.tallLogoID(state)),
        splashScreenUrl: address$(WhiteLabel.splashScreenID(state)),
        topBarLogoUrl: address$(WhiteLabel.topBarLogoID(state)),
      }).pipe(
        map((addresses) => {
          Object.values(addresses)
            .filter(Boolean)
            .forEach((uri) => ImageCache.prefetch()({ uri }));
          return saveBrandingSettings({ ...addresses, assetsVersion: WhiteLabel.assetsVersion(state) });
        }),
        // The next business must not get these pictures.
        takeUntil(action$.pipe(ofAction(clearData))),
        // All or none: the next time tries again.
        orFail(),
      ),
    ),
  );
};

export const brandingEpic = combineEpics(takeOver, fetchPictures);
