import { themeBuilders } from './builders';
import { colors } from './colors';
import { createEditionThemes } from './editionTheme';
import { defaultThemeData, themePresets } from './model';

const build = (...[sources, overlay = {}]: [sources: object, overlay?: object]) =>
  themeBuilders.themeBuilder()(defaultThemeData, sources, overlay);

const branded = (branding: object) => build({ brandingSettings: { isAppCustom: true, ...branding } });

test('a business without branding keeps the standard colours, also after a branded one was drawn', () => {
  branded({ topBarColor: '#0078AA', splashBackground: '#000' });
  const brandingSettings = { isAppCustom: false, topBarColor: '#0078AA' };
  expect(build({ brandingSettings })).toEqual({ ...defaultThemeData, ...brandingSettings });
});

test.each([
  [{ topBarColor: '#0078AA', splashBackground: '#000' }, 'light-content', '#0078AA', colors.white],
  [{ topBarColor: '#0078AA', splashBackground: '#fff' }, 'light-content', '#0078AA', colors.white],
  [{ topBarColor: '#0078AA', splashBackground: '#FFF' }, 'dark-content', '#0078AA', colors.dark],
  [{ topBarColor: null, splashBackground: '#000' }, 'dark-content', colors.topBarColor, colors.dark],
])('branding %j gives a bar of its own', (branding, type, background, text) => {
  const theme = branded(branding);
  expect(theme).toMatchObject({ type, appBar: { backgroundColor: background, title: { color: text } } });
});

test('later sources win: splash settings, branding, themes of the business, overlay', () => {
  const theme = build(
    {
      brandingSettings: { topBarColor: '#111111' },
      groupThemes: {
        splashSettings: { accentColor: '#222222', topBarColor: '#222222' },
        topBarColor: null,
        errorColor: '#333333',
      },
    },
    { errorColor: '#444444' },
  );
  expect(theme).toMatchObject({ accentColor: '#222222', topBarColor: null, errorColor: '#444444' });
});

test('the same sources give the very same theme', () => {
  const builder = themeBuilders.themeBuilder();
  const first = builder(defaultThemeData, { brandingSettings: { groupName: 'A' } }, {});
  expect(builder(defaultThemeData, { brandingSettings: { groupName: 'A' } }, {})).toBe(first);
  expect(builder(defaultThemeData, { brandingSettings: { groupName: 'B' } }, {})).not.toBe(first);
});

test('an edition with colours of its own', () => {
  const drawn = (json?: string) => {
    const themes = createEditionThemes(json);
    return { ...themes, theme: themeBuilders.themeBuilderQRVA()(defaultThemeData, themes.customThemeData, {}) };
  };
  const plain = drawn(undefined);
  expect(plain.theme.appBar.backgroundColor).toBe('#E03020');
  expect(plain.theme.icons.general).toEqual({ color: '#E03020', disabledColor: colors.blue1 });
  expect(plain.LoginTheme).toMatchObject({ type: 'light-content', texts: { general: { color: '#FFFFFF' } } });

  const light = drawn(
    JSON.stringify({
      blue: '',
      themeColor: { accentColor: '#123456' },
      appBar: { mode: 'pale', title: { textColor: '#654321' } },
    }),
  );
  expect(light.customColor).toMatchObject({ blue: '#0078AA', linkColor: '#0078AA' });
  expect(light.theme).toMatchObject({
    type: 'dark-content',
    appBar: { backgroundColor: '#123456', title: { color: '#654321' }, subTitle: themePresets.appBarLight.subTitle },
    filterBadge: { backgroundColor: '#123456' },
  });
});
