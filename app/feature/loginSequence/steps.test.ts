import { clientAccount, makeState, trainerAccount, type StateParts } from '@/testing/state';
import type { GroupSettings, UserSettings } from '@/base/settings/model';
import { CLIENT_SCREENS, findNextStep, type SetupStep } from './model';
import { screens } from './selectors';

interface Person {
  user?: typeof clientAccount;
  settings?: UserSettings;
  profile?: { sex?: string; profileIconVersion?: number };
  business?: GroupSettings;
  sequence?: StateParts['loginSequence'];
}

const person = ({ user = clientAccount, settings = {}, profile = {}, business = {}, sequence = {} }: Person) =>
  makeState({
    user,
    userSettings: { [user.userid]: settings },
    userProfile: { [user.userid]: profile },
    groupSettings: { [user.userid]: business },
    loginSequence: sequence,
  });

const published: GroupSettings = { addons: { whiteLabel: { status: 'published' } }, themes: { icon: 1 } };
const welcomeVideo = { status: 'ready', videoUrls: { hls: '/hello' } };
const ready: Person = {
  settings: { hasMobileSetup: true, email: { newMessage: false } },
  profile: { profileIconVersion: 1 },
  sequence: { permissions: true },
};

test.each<[string, 'ios' | 'android', Person, SetupStep[]]>([
  ['a new client passes all steps', 'ios', { business: { ...published, welcomeVideo } }, [...CLIENT_SCREENS]],
  [
    'Android has no other icons',
    'android',
    { business: { ...published, welcomeVideo } },
    CLIENT_SCREENS.filter((step) => step !== 'appIcon'),
  ],
  ['nothing is left on a second Android phone', 'android', { ...ready, business: { welcomeVideo } }, ['settingUp']],
  ['iOS asks for notifications each time', 'ios', { ...ready, business: {} }, ['settingUp', 'notifications']],
  [
    'a partner of the exercise library keeps its icon',
    'ios',
    { ...ready, business: { ...published, addons: { ...published.addons, velmo: {} } } },
    ['settingUp', 'notifications'],
  ],
  [
    'an admin is a trainer',
    'android',
    { user: trainerAccount, settings: { level: 20 } },
    ['settingUp', 'profilePicture', 'notifications', 'emailNotifications', 'onBoardingVideo'],
  ],
  [
    'an owner needs no picture',
    'android',
    { user: trainerAccount, settings: { level: 30 } },
    ['settingUp', 'notifications', 'emailNotifications', 'onBoardingVideo'],
  ],
])('%s', (_name, phone, who, steps) => expect(screens(person(who), phone)).toEqual(steps));

test('before the profile is there nobody knows more steps', () =>
  expect(screens(makeState({ user: clientAccount }))).toEqual(['settingUp']));

test.each<[SetupStep | undefined, SetupStep | undefined]>([
  ['settingUp', 'notifications'],
  // Its picture was uploaded meanwhile.
  ['profilePicture', 'notifications'],
  ['notifications', 'onBoardingVideo'],
  ['onBoardingVideo', undefined],
  [undefined, undefined],
])('after %s comes %s', (step, next) =>
  expect(findNextStep(step, ['settingUp', 'notifications', 'onBoardingVideo'], CLIENT_SCREENS)).toBe(next),
);
