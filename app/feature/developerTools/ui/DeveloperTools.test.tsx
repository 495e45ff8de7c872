import { act, screen, userEvent } from '@testing-library/react-native';
import { SharedGroupPrefs } from '@/lifecycle/sharedGroupPrefs';
import { alerts } from '@/platform/alert/index.scripted';
import { renderWithStore } from '@/testing/render';
import DeveloperTools from './DeveloperTools';

test('tells what the phone’s extensions are given by names alone, and nothing after a sign-out', async () => {
  renderWithStore(<DeveloperTools />);
  const shownAfter = async (write: () => void) => {
    write();
    await act(() => new Promise(setImmediate));
    await userEvent.press(screen.getByRole('button', { name: 'SharedPrefs' }));
    await act(() => new Promise(setImmediate));
    return alerts.splice(0);
  };
  const shown = await shownAfter(() => {
    SharedGroupPrefs.clear();
    SharedGroupPrefs.setAge(40);
    SharedGroupPrefs.setTheme({ color: 'blue' });
  });
  expect(shown).toMatchObject([{ title: 'age\ntheme', message: undefined }]);
  expect(await shownAfter(SharedGroupPrefs.clear)).toEqual([]);
});
