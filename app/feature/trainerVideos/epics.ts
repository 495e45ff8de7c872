import { map, mergeMap, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { sendChange } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { groupSettingsDocument, updateGroupSettings } from '@/base/settings/actions';
import type { VideoRecord } from '@/base/settings/model';
import { units } from '@/base/settings/units';
import { addFile } from '@/feature/files/actions';
import { userProfileAssign } from '@/feature/profile/actions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { busyRemoving, findProcessing, videoKinds, type VideoKind } from './model';

interface Loaded {
  video: VideoRecord | null | undefined;
  actions: Action[];
}

/** Loads the record that carries the video. Merging keeps old members, so the video itself then replaces the old one. */
const loads: Record<VideoKind['name'], (state: RootState, services: ServiceRegistry) => Observable<Loaded>> = {
  welcomeVideo(state, { groupService }) {
    const self = User.signedInId(state);
    return groupService.getSettings$(state.user.groupID).pipe(
      map(({ data }) => {
        const { welcomeVideo = null } = data;
        const actions = [updateGroupSettings(self, data), groupSettingsDocument(self, { welcomeVideo })];
        return { video: welcomeVideo, actions };
      }),
    );
  },
  profileVideo(state, { userService }) {
    const self = User.signedInId(state);
    return userService.getProfile$(self, units(state).unitBodystats).pipe(
      mergeMap(({ data: { usrProfile } }) =>
        usrProfile.slice(0, 1).map((profile) => {
          const { coverVideo = null } = profile;
          // All else may have been saved anew since it was asked for.
          return { video: coverVideo, actions: [userProfileAssign(self, { coverVideo })] };
        }),
      ),
    );
  },
};

function createVideoEpic({ name, route, actions, owner }: VideoKind): AppEpic {
  const open: AppEpic = (action$) =>
    action$.pipe(
      ofAction(actions.open),
      mergeMap(() => [actions.update(), navigateTo(route)]),
    );

  const queue: AppEpic = (action$, store) =>
    action$.pipe(
      ofAction(actions.recorded),
      map(({ payload: { fileInfo } }) => addFile({ type: name, fileInfo, attachTo: owner(store.getState()) })),
    );

  const update: AppEpic = (action$, store, services) =>
    action$.pipe(
      ofAction(actions.update),
      checkConnectionBefore(() =>
        loads[name](store.getState(), services).pipe(
          mergeMap((loaded) => {
            const processing = findProcessing(loaded.video);
            return processing === null ? loaded.actions : [...loaded.actions, actions.toggleProcessing(processing)];
          }),
          orFail(),
        ),
      ),
    );

  const remove: AppEpic = (action$, store, { uploadVideoService }) =>
    action$.pipe(
      ofAction(actions.remove),
      checkConnectionBefore(({ payload: { id } }) =>
        whileBusy(
          busyRemoving(name),
          sendChange(
            () => uploadVideoService.removeVideo$(id, owner(store.getState()) ?? NaN, name),
            () => [actions.update()],
            dialogs.errorDelete,
          ),
        ),
      ),
    );

  return combineEpics(open, queue, update, remove);
}

export const welcomeVideoEpic = createVideoEpic(videoKinds.welcomeVideo);
export const profileVideoEpic = createVideoEpic(videoKinds.profileVideo);
