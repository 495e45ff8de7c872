import type { GroupPermission } from '@/base/settings/model';
import type { UserProfile } from '@/feature/profile/model';
import type { ShowActionSheet } from '@/ui/components/sheet/actionSheet';
import { setStatus } from '@/feature/clientAdmin/actions';
import { getConnectableApps, getMoreOptions, getResendOptions } from './profileMenus';

const dispatch = jest.fn();
const ANN = 21;
const all: GroupPermission = { allowManageClient: true };
const active: UserProfile = { status: 'active', settings: { enableSignin: true, enableMessage: true } };
const forActive = ['Deactivate', 'Copy Setup Link', 'Change Sign-in Access', 'Change In-app Messaging'];
const forKnown = ['View All Private Messages', 'Delete'];

test.each<[string, UserProfile, GroupPermission, string[]]>([
  ['an active client', active, all, [...forActive, ...forKnown]],
  ['a client without sign-in', { status: 'active' }, all, [...forActive.slice(0, 3), ...forKnown]],
  ['a pending client', { status: 'pending' }, all, []],
  ['a deactivated client', { status: 'deactivated' }, all, forKnown],
  ['who may not manage clients', active, {}, [...forActive.slice(1), 'View All Private Messages']],
  [
    'a business with a sign-in of its own',
    active,
    { ...all, ssoMute: true },
    [...forActive.filter((name) => name !== 'Copy Setup Link'), ...forKnown],
  ],
])('what is offered for %s', (_name, profile, permission, expected) => {
  const options = getMoreOptions({ id: ANN, profile, permission }, dispatch, jest.fn());
  expect(options.filter(({ hide }) => !hide).map(({ option }) => option)).toEqual([...expected, 'Cancel']);
});

test('a test client cannot be deactivated, and a business with a sign-in of its own sends no passwords', () => {
  const client = { id: ANN, profile: { ...active, isTestClient: true }, permission: { ...all, ssoMute: true } };
  expect(getMoreOptions(client, dispatch, jest.fn())[0]).toMatchObject({ option: 'Deactivate', disable: true });
  const resend = getResendOptions(client, dispatch).filter(({ hide }) => !hide);
  expect(resend.map(({ option }) => option)).toEqual(['Consultation Form', 'Cancel']);
});

test('only businesses with health data ask for a watch', () => {
  const profile: UserProfile = { addons: { fitbitConnected: true, healthKit: { connected: false } } };
  const names = (hasHealthKit: boolean) =>
    getConnectableApps({ id: ANN, profile, permission: all }, hasHealthKit, dispatch).map(
      ({ name, isConnected }) => name + (isConnected ? ', connected' : ''),
    );
  expect(names(false)).toEqual(['MyFitnessPal', 'Fitbit, connected', 'Withings']);
  expect(names(true)[0]).toBe('Apple Watch');
});

test('a client’s access is changed to what it is not', () => {
  const showSheet = jest.fn<void, Parameters<ShowActionSheet>>();
  const options = getMoreOptions({ id: ANN, profile: active, permission: all }, dispatch, showSheet);
  options.find(({ option }) => option === 'Change Sign-in Access')?.action?.();
  const [sheet, onChoice] = showSheet.mock.calls[0] ?? [];
  expect(sheet?.options).toEqual(['Disable Sign-in Access', 'Cancel']);
  onChoice?.(0);
  expect(dispatch).toHaveBeenCalledWith(setStatus(ANN, { enableSignin: false }));
});
