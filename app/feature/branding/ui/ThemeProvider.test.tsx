import { act, screen } from '@testing-library/react-native';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { Label } from '@/ui/components/Label';
import { defaultThemeData, type Theme } from '@/ui/theme/model';
import { useTheme, withTheme } from '@/ui/theme/theme';
import { saveBrandingSettings } from '../actions';
import { MainBarTheme, ThemeProvider } from './ThemeProvider';

const Probe = ({ name, read }: { name: string; read: (theme: Theme) => unknown }) => (
  <Label testID={name}>{JSON.stringify(read(useTheme()))}</Label>
);
const shown = (name: string) => JSON.parse(String(screen.getByTestId(name).props.children)) as unknown;

test('the colours are those of the user who is shown, and follow the branding', () => {
  const { store } = renderWithStore(
    <ThemeProvider>
      <Probe name="error" read={({ errorColor }) => errorColor} />
      <ThemeProvider overlayTheme={{ errorColor: 'gold' }}>
        <Probe name="overlay" read={({ errorColor, accentColor }) => [errorColor, accentColor]} />
      </ThemeProvider>
      <MainBarTheme>
        <Probe
          name="bar"
          read={({ type, appBar: { logo, backgroundColor } }) => [type, backgroundColor, logo ?? null]}
        />
      </MainBarTheme>
    </ThemeProvider>,
    {
      user: trainerAccount,
      session: { userid: 21 },
      groupSettings: { 1: { themes: { errorColor: 'grey' } }, 21: { themes: { errorColor: 'red' } } } as object,
    },
  );
  expect(shown('error')).toBe('red');
  expect(shown('overlay')).toEqual(['gold', defaultThemeData.accentColor]);
  expect(shown('bar')).toEqual(['dark-content', defaultThemeData.appBar.backgroundColor, null]);

  const branding = { isAppCustom: true, topBarColor: '#123456', topBarLogoUrl: 'logo.png' };
  act(() => void store.dispatch(saveBrandingSettings(branding)));
  expect(shown('bar')).toEqual(['light-content', '#123456', { uri: 'logo.png' }]);
});

test('the styles of a control are made once for all its instances', () => {
  const toStyles = jest.fn(({ accentColor }: Theme) => ({ text: { color: accentColor } }));
  const Themed = withTheme(toStyles, { accentColor: 'gold' })(
    ({ theme, text }: { theme: Theme & { styles: { text: { color: string } } }; text: string }) => (
      <Label style={theme.styles.text}>{text}</Label>
    ),
  );
  renderWithStore(
    <ThemeProvider>
      <Themed text="One" />
      <Themed text="Two" />
    </ThemeProvider>,
  );
  expect(screen.getByText('Two')).toHaveStyle({ color: 'gold' });
  expect(toStyles).toHaveBeenCalledTimes(1);
});
