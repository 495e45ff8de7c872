import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Action } from '@/base/effects/epic';
import { navigateBack, navigateTo } from '@/navigation/actions';
import type { Route } from '@/navigation/model';
import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { ScreenContext } from '@/ui/components/screenContext';
import { VideoRecording } from '@/ui/media/videoRecording';
import type { Post } from '../../model';
import CommentDialog from './CommentDialog';

function start(props: Omit<Post, 'threadInfo'>) {
  let compress: (uri: string) => void = () => undefined;
  const compressed = new Promise<string>((resolve) => (compress = resolve));
  jest.spyOn(VideoRecording, 'compressingVideo').mockReturnValue(compressed);
  const routes = ['MessengerThread', 'CommentDialog'].map((routeName) => ({ key: routeName, routeName }) as Route);
  const state = { user: trainerAccount, messenger: { threadInfo: { threadID: 7 } }, nav: { index: 1, routes } };
  const { actions, store } = renderWithStore(
    <ScreenContext value={{ key: 'CommentDialog', isCovered: false }}>
      <CommentDialog params={{ props: { ...props, threadInfo: { threadID: 7 } } }} routeKey="CommentDialog" />
    </ScreenContext>,
    state,
  );
  const count = (wanted: string) => actions.filter(({ type }) => type === wanted).length;
  return {
    /** How often it was posted and closed. */
    ended: () => [count('ADD_FILE'), count('QDNavigation@NAVIGATE_BACK')],
    posted: () => actions.find(({ type }) => type === 'ADD_FILE')?.payload,
    navigate: (action: Action) => act(() => void store.dispatch(action)),
    open: () => store.getState().nav.routes.map(({ routeName }) => routeName),
    finish: () => act(async () => compress('/small.mp4')),
  };
}
const press = (name: string) => fireEvent.press(screen.getByText(name));
const answer = (name: string) => act(() => pressAlertButton(name));

test.each([
  ['the leader of a group calls everybody, unless that is taken out', true],
  ['a member calls nobody', false],
])('%s', (_name, isGroupAdmin) => {
  const info = { uri: '/plan.pdf', fileType: 'application/pdf', fileName: 'plan.pdf' };
  start({ attachmentInfo: info, isGroupAdmin, mentionsAvailable: true });
  fireEvent(screen.getByLabelText('Say something about this file (optional)'), 'focus');
  expect(screen.queryAllByText('@everyone')).toHaveLength(isGroupAdmin ? 1 : 0);
});

const video = { uri: '/v.mp4', fileType: 'video/mp4', previewUri: '/v.jpg', width: 4, height: 3 };

test('a video goes once it is smaller, unless the user is just asked whether to discard it', async () => {
  const { ended, posted, finish } = start({ attachmentInfo: video });
  press('Post');
  expect(screen.getByText('Preparing video for sending')).toBeTruthy();
  press('Cancel');
  await finish();
  expect([alerts.at(-1)?.title, ended()]).toEqual(['Discard video?', [0, 0]]);
  answer('Cancel');
  expect(ended()).toEqual([1, 1]);
  expect(posted()).toMatchObject({ fileInfo: { uri: '/small.mp4', threadID: 7 } });
});

test('a discarded video stays here, also when it is ready later', async () => {
  const { ended, finish } = start({ attachmentInfo: video });
  press('Post');
  press('Cancel');
  answer('Discard');
  await finish();
  expect(ended()).toEqual([0, 1]);
});

test('a video that gets ready closes its own page, and nothing that was opened over it meanwhile', async () => {
  const { ended, finish, navigate, open } = start({ attachmentInfo: video });
  press('Post');
  navigate(navigateTo('Units'));
  await finish();
  expect([ended(), open()]).toEqual([
    [1, 0],
    ['MessengerThread', 'CommentDialog', 'Units'],
  ]);
  navigate(navigateBack());
  expect(open()).toEqual(['MessengerThread']);
});
