import { act, fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { clearData } from '@/core/actions';
import { runEpics } from '@/testing/epics';
import { renderOnPhone } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { ScreenContext } from '@/ui/components/screenContext';
import { messenger as texts } from '@/ui/texts/messenger';
import { MessengerComposer } from './MessengerComposer';

const SELF = clientAccount.userid;

function open(userid: number, unsent: object, where?: string) {
  const { store } = runEpics([], { state: { user: { ...clientAccount, userid }, unsent } });
  const composer = (place?: string) => (
    <MessengerComposer place={place} hasAttachment={false} onClickSend={() => true} />
  );
  const draw = (place?: string, above?: string) => (
    <Provider store={store}>
      <ScreenContext value={{ key: 'below', isCovered: above !== undefined }}>{composer(place)}</ScreenContext>
      {above && composer(above)}
    </Provider>
  );
  const { rerender, unmount } = renderOnPhone(draw(where));
  return { store, unmount, show: (place?: string, above?: string) => rerender(draw(place, above)) };
}
const fields = () => screen.getAllByLabelText(texts.typeMessage);
const written = () => fields().map(({ props }) => props.value as string);
const type = (text: string) => act(async () => fireEvent.changeText(fields()[0]!, text));

test.each([
  ['comes back where it was written', 'Half a sentence', SELF, 'thread 5', 'Half a sentence'],
  ['stands in no other place', 'Half a sentence', SELF, 'thread 6', ''],
  ['is shown to nobody else', 'Half a sentence', SELF + 1, 'thread 5', ''],
  ['is gone once it is emptied', ' ', SELF, 'thread 5', ''],
  ['is none while it only calls everyone', `${texts.atEveryone} `, SELF, 'thread 5', ''],
])('what was not sent %s', async (_what, text, reader, place, shown) => {
  const first = open(SELF, {}, 'thread 5');
  await type('Before');
  await type(text);
  // A sent message is edited in the same field.
  first.show();
  await type('An edited message');
  first.unmount();
  first.store.dispatch(clearData());

  const second = open(reader, first.store.getState().unsent);
  // The thread is known a moment later.
  second.show(place);
  expect(written()).toEqual([shown]);
});

test('what is sent from the same place above is gone below, too', async () => {
  const { show } = open(SELF, {}, 'thread 5');
  await type('Half a sentence');
  show('thread 5', 'thread 5');
  expect(written()).toEqual(['Half a sentence', 'Half a sentence']);
  await act(async () => fireEvent.press(screen.getAllByRole('button', { name: 'Send' })[1]!));
  show('thread 5');
  expect(written()).toEqual(['']);
});
