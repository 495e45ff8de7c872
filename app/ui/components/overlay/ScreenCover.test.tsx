import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { TextInput } from 'react-native';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { pressBack } from '@/platform/backButton/index.scripted';
import { renderWithStore } from '@/testing/render';
import { useAppSelector } from '@/ui/store';
import { TextLinkButton } from '../TextLinkButton';
import { ScreenContext } from '../screenContext';
import { buildActionSheet } from '../sheet/actionSheet';
import { ActionSheetProvider, useActionSheet } from '../sheet/ActionSheetProvider';
import { useBackButton } from '../useBackButton';
import { Ground, hasOpenLayers } from './Layer';
import { PageModal } from './PageModal';
import { PortalHost } from './portal';

/** The first screen of the stack. */
function FirstScreen({ children }: { children: ReactNode }) {
  const isCovered = useAppSelector(({ nav }) => nav.index > 0);
  return <ScreenContext value={{ key: 'first', isCovered }}>{children}</ScreenContext>;
}
const Menu = () => <TextLinkButton text="Menu" onPress={buildActionSheet([{ option: 'Delete' }], useActionSheet())} />;
const onClose = jest.fn();

const draw = (content: ReactNode) =>
  renderWithStore(
    <ActionSheetProvider>
      <Ground>
        <FirstScreen>{content}</FirstScreen>
        <TextLinkButton text="Below" onPress={onClose} />
      </Ground>
      <PortalHost />
    </ActionSheetProvider>,
  );
const isReachable = (text: string) => screen.queryByText(text, { includeHiddenElements: false }) !== null;

test.each<[string, ReactNode, string]>([
  [
    'a page above the screens',
    <PageModal key="page" visible label="Note" onRequestClose={onClose}>
      <TextInput aria-label="Text" />
      <TextLinkButton text="Save" />
    </PageModal>,
    'Save',
  ],
  ['a menu', <Menu key="menu" />, 'Delete'],
])('%s gives way to a screen that opens, and is there again after it', (_name, content, text) => {
  jest.useFakeTimers();
  const { store } = draw(content);
  if (screen.queryByText('Menu')) fireEvent.press(screen.getByText('Menu'));
  const note = screen.queryByLabelText('Text', { includeHiddenElements: true });
  expect([isReachable(text), isReachable('Below')]).toEqual([true, false]);

  act(() => void store.dispatch(navigateTo('MessengerThread', { threadID: 7 } as never)));
  expect([isReachable(text), isReachable('Below')]).toEqual([false, true]);
  expect(pressBack()).toBe(false);

  act(() => void store.dispatch(navigateBack()));
  expect([isReachable(text), isReachable('Below')]).toEqual([true, false]);
  expect(screen.queryByLabelText('Text', { includeHiddenElements: true })).toBe(note);
  act(() => expect(pressBack()).toBe(true));
});

test('what lay on top does so again when its screen comes back', () => {
  const { store } = draw(
    <PageModal visible label="Camera" onRequestClose={onClose}>
      <Menu />
    </PageModal>,
  );
  fireEvent.press(screen.getByText('Menu'));
  act(() => void store.dispatch(navigateTo('Units')));
  act(() => void store.dispatch(navigateBack()));
  expect([isReachable('Delete'), isReachable('Menu')]).toEqual([true, false]);
});

test('the back button closes a page that is there from the start, not the screen below it', () => {
  const leave = jest.fn();
  function Form() {
    useBackButton(leave);
    return (
      <PageModal visible label="Note" onRequestClose={onClose}>
        {null}
      </PageModal>
    );
  }
  draw(<Form />);
  onClose.mockClear();
  act(() => void pressBack());
  expect([onClose, leave].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
});

test('a menu goes with its page', () => {
  const { store } = draw(<Menu />);
  act(() => void store.dispatch(navigateTo('Units')));
  fireEvent.press(screen.getByText('Menu'));
  expect(hasOpenLayers()).toBe(true);
  act(() => void store.dispatch(navigateBack()));
  expect(screen.queryByText('Delete')).toBeNull();
  expect(hasOpenLayers()).toBe(false);
});
