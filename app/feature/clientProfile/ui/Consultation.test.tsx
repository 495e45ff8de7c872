import { act, fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { saveProgress } from '@/base/saving/actions';
import { OPEN_MODE } from '@/feature/profile/model';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { PortalHost } from '@/ui/components/overlay/portal';
import { Consultation } from './Consultation';

test.each([
  ['opens once the consultation is loaded', true],
  ['does not open over another tab that was chosen meanwhile', false],
])('the editor %s', (_what, isStillShown) => {
  const draw = (isShown: boolean) => (
    <>
      <Consultation id={21} mode={OPEN_MODE.POP_UP} isShown={isShown} />
      <PortalHost />
    </>
  );
  const { store, actions } = renderWithStore(draw(true), {
    user: { ...trainerAccount, userConsulation: { 21: 'Left knee' } },
  });
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  const { form } = actions.at(-1)!.meta as { form: string };
  act(() => void store.dispatch(saveProgress(form, 'sent')));
  screen.rerender(<Provider store={store}>{draw(isStillShown)}</Provider>);
  act(() => void store.dispatch(saveProgress(form, 'saved')));
  expect(screen.queryByDisplayValue('Left knee') !== null).toBe(isStillShown);
});
