import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithStore } from '@/testing/render';
import { ScreenContext } from '@/ui/components/screenContext';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { navigateBack, navigateTo, resetTo } from './actions';
import { useLeave } from './useLeave';

const Screen = () => <TextLinkButton text="Save" onPress={useLeave()} />;

test('a screen whose work has ended closes itself once, and nothing that was opened above it', () => {
  const { store } = renderWithStore(
    <ScreenContext value={{ key: 'ImageCropper', isCovered: false }}>
      <Screen />
    </ScreenContext>,
  );
  const dispatch = (...actions: Parameters<typeof store.dispatch>[0][]) => act(() => actions.forEach(store.dispatch));
  const open = () => store.getState().nav.routes.map(({ routeName }) => routeName);
  dispatch(resetTo('Main'), navigateTo('ImageCropper', { id: 21 }), navigateTo('Certifications'));
  fireEvent.press(screen.getByText('Save'));
  expect(open()).toEqual(['Main', 'ImageCropper', 'Certifications']);
  dispatch(navigateBack());
  fireEvent.press(screen.getByText('Save'));
  expect(open()).toEqual(['Main']);
});
