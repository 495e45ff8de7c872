import { act, fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { NEVER, Subject } from 'rxjs';
import { infoEpic } from '@/base/alerts/epics';
import { alerts } from '@/platform/alert/index.scripted';
import { photos } from '@/platform/mediaPicker/index.scripted';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { renderOnPhone } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { PortalHost } from '@/ui/components/overlay/portal';
import { messenger as texts } from '@/ui/texts/messenger';
import { messengerMessagesClear, updateThreadInfo } from '../../actions';
import { messengerEpic } from '../../epics/messengerEpic';
import { Conversation } from './Conversation';

test('the first message to somebody stays in its field until the service has it', async () => {
  const answers: Subject<object>[] = [];
  const sendMessage = jest.fn((..._args: unknown[]) => {
    const answer$ = new Subject<object>();
    answers.push(answer$);
    return answer$;
  });
  const { store } = runEpics([infoEpic, messengerEpic], {
    state: {
      user: clientAccount,
      userProfile: { 21: { id: 21, trainerID: 7 } },
      messenger: {
        visit: { opening: 1, people: [] },
        threadInfo: {
          type: 'simpleMessage',
          ccUsers: [{ id: 7, firstName: 'Tara', lastName: 'Fit', type: 'trainer' }],
        },
      },
    },
    services: {
      messengerService: { sendMessage, getThread: () => NEVER, getThreads: () => NEVER, getUnreadCount: () => NEVER },
    },
  });
  renderOnPhone(
    <Provider store={store}>
      <Conversation opening={1} isClosed={false} />
      <PortalHost />
    </Provider>,
  );
  const field = () => screen.getByLabelText(texts.typeMessage);
  const send = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
  await act(async () => fireEvent.changeText(field(), 'A long first message'));
  await send();
  expect(field().props.value).toBe('A long first message');
  await act(async () => answers[0]?.error(refusal({ message: 'You may not write to Tara' })));
  expect([field().props.value, alerts.at(-1)?.message]).toEqual(['A long first message', 'You may not write to Tara']);
  await send();
  await act(async () => {
    answers[1]?.next({});
    answers[1]?.complete();
  });
  expect([field().props.value, sendMessage.mock.calls.length]).toEqual(['', 2]);
});

test('who writes into a thread that could not be found is told why the text stays', async () => {
  const messenger = { visit: { opening: 1, people: [] }, errorState: true };
  const { store } = runEpics([], { state: { user: clientAccount, messenger } });
  renderOnPhone(
    <Provider store={store}>
      <Conversation opening={1} isClosed={false} />
    </Provider>,
  );
  await act(async () => fireEvent.changeText(screen.getByLabelText(texts.typeMessage), 'On my way'));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
  expect(alerts.at(-1)?.title).toBe(texts.unableToLoad);
});

test('a photo goes into the thread it was chosen in, whatever was opened above meanwhile', async () => {
  photos.next = {
    uri: 'file:///a.jpg',
    path: '/a.jpg',
    type: 'image/jpeg',
    fileName: 'a.jpg',
    fileSize: 9,
    width: 4,
    height: 3,
  };
  const { store, getState } = runEpics([messengerEpic], {
    state: { user: clientAccount, messenger: { visit: { opening: 1, people: [] }, threadInfo: { threadID: 7 } } },
  });
  renderOnPhone(
    <Provider store={store}>
      <Conversation opening={1} isClosed={false} />
    </Provider>,
  );
  await act(async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Gallery' }));
    store.dispatch(messengerMessagesClear(2));
    store.dispatch(updateThreadInfo({ threadID: 8 }));
  });
  expect(getState().nav.routes.at(-1)?.params).toMatchObject({ props: { threadInfo: { threadID: 7 } } });
});
