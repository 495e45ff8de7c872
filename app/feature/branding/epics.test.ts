import { of, Subject, throwError } from 'rxjs';
import { clearData } from '@/core/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import type { GroupSettings } from '@/base/settings/model';
import { getGroupSettings, updateBranding, updateBrandingAssets } from './actions';
import { brandingEpic, groupSettingsEpic } from './epics';

const published = (assetsVersion: number): GroupSettings => ({
  groupName: 'Harbour Gym',
  themes: { topBarColor: '#123456' },
  addons: {
    whiteLabel: { status: 'published', assets: { assetsVersion, tallLogo: { id: 1 }, splashScreen: { id: 2 } } },
  },
});

/** Signed in to a business with these settings; the service answers with others. */
function start(stored: GroupSettings, answer: object = {}) {
  const getUrl$ = jest.fn((id: number) => of({ url: `${id}.png` }));
  const getSettings$ = () => of({ data: answer }) as never;
  const prefetched: (string | undefined)[] = [];
  const prefetch = () => (source: { uri?: string }) => void prefetched.push(source.uri);
  const run = runEpics([groupSettingsEpic, brandingEpic], {
    state: { user: clientAccount, groupSettings: { 21: stored }, brandingSettings: { hasLogo: true } },
    services: { fileService: { getUrl$ }, groupService: { getSettings$ }, ImageCache: { prefetch } },
  });
  return { ...run, getUrl$, prefetched, branding: () => run.getState().brandingSettings };
}

test('the pictures are fetched once, and again when there are newer ones', () => {
  const { dispatch, branding, getUrl$, prefetched } = start({ groupName: 'Old name' }, published(3));
  dispatch(getGroupSettings());
  expect(branding()).toMatchObject({
    isAppCustom: true,
    topBarColor: '#123456',
    groupName: 'Harbour Gym',
    assetsVersion: 3,
    tallLogoUrl: '1.png',
    splashScreenUrl: '2.png',
    iconUrl: '',
    topBarLogoUrl: '',
  });
  expect(branding().hasLogo).toBeFalsy();
  expect(prefetched).toEqual(['1.png', '2.png']);
  dispatch(getGroupSettings());
  expect(getUrl$).toHaveBeenCalledTimes(2);
});

test('a business whose look is not published has no pictures of its own', () => {
  const { dispatch, branding, getUrl$ } = start({ ...published(3), addons: {} });
  dispatch(updateBranding());
  expect(branding()).toMatchObject({ isAppCustom: false, topBarColor: '#123456' });
  expect(getUrl$).not.toHaveBeenCalled();
});

test('all pictures or none', () => {
  const { dispatch, branding, getUrl$ } = start(published(3));
  getUrl$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(updateBrandingAssets());
  expect(branding()).toMatchObject({ assetsVersion: null, splashScreenUrl: '' });
  dispatch(updateBrandingAssets());
  expect(branding()).toMatchObject({ assetsVersion: 3, splashScreenUrl: '2.png' });
});

test('pictures that arrive after the sign-out are not kept for the next business', () => {
  const { dispatch, branding, getUrl$ } = start(published(3));
  const late$ = new Subject<{ url: string }>();
  getUrl$.mockReturnValue(late$);
  dispatch(updateBrandingAssets());
  dispatch(clearData());
  late$.next({ url: 'late.png' });
  late$.complete();
  expect(branding()).toMatchObject({ assetsVersion: null, tallLogoUrl: '' });
});
