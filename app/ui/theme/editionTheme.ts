import { nativePicture } from '@/platform/nativePicture';
import { colors } from './colors';
import { mergeDeep } from './merge';
import { themePresets, type PartialTheme } from './model';

type Json = Record<string, unknown>;

const isRecord = (value: unknown): value is Json => typeof value === 'object' && value !== null;

/** Without colours of its own an edition starts in the fallback ones. */
function parse(json: string | undefined): Json {
  if (!json) return {};
  try {
    const value: unknown = JSON.parse(json);
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}

/** The colours of an edition that carries them in its build setting, a JSON text. */
export function createEditionThemes(themeJson: string | undefined) {
  const json = parse(themeJson);
  const find = (path: string): string | undefined => {
    const value = path.split('.').reduce<unknown>((node, key) => (isRecord(node) ? node[key] : undefined), json);
    return typeof value === 'string' ? value : undefined;
  };
  /** An empty text counts as absent. */
  const chosen = (path: string, fallback: string) => find(path) || fallback;
  const mode = (part: string) => ((find(`${part}.mode`) ?? 'dark') === 'dark' ? 'dark' : 'light');
  const statusBar = { dark: 'light-content', light: 'dark-content' } as const;

  const blue = chosen('blue', '#0078AA');
  const customColor = {
    red: chosen('red', '#FF5366'),
    blue,
    green: chosen('green', '#97CA55'),
    yellow: chosen('yellow', '#FFB400'),
    black: chosen('black', '#000000'),
    darkGrey: chosen('darkGrey', '#606366'),
    lightGray: chosen('lightGray', '#DAE0E5'),
    milkWhite: '#f6f7f8',
    white: '#FFFFFF',
    transparent: 'transparent',
    accentColor: find('themeColor.accentColor') ?? '#E03020',
    accentColorDisabled: find('themeColor.accentColorDisabled') ?? '#AAAEB3',
    inactiveColor: find('themeColor.inactiveColor') ?? '#AAAEB3',
    linkColor: find('themeColor.linkColor') ?? blue,
  };
  const { white, black, transparent, accentColor, accentColorDisabled, darkGrey, lightGray, linkColor } = customColor;

  const barMode = mode('appBar');
  const barPreset = barMode === 'dark' ? themePresets.appBarDark : themePresets.appBarLight;
  const appBar = mergeDeep(barPreset, {
    backgroundColor: chosen('appBar.backgroundColor', accentColor),
    button: {
      text: {
        color: chosen('appBar.button.textColor', barPreset.button.text.color ?? white),
        disabledColor: chosen('appBar.button.disabledColor', barPreset.button.text.disabledColor ?? white),
      },
    },
    title: { color: chosen('appBar.title.textColor', barPreset.title.color) },
  });
  const badge = {
    on: chosen('filterBadge.backgroundColor', accentColor),
    off: chosen('filterBadge.disabledBackgroundColor', accentColorDisabled),
  };
  const filterBadge =
    barMode === 'dark'
      ? { ...themePresets.filterBadeDark, color: badge.on, disabledColor: badge.off }
      : { ...themePresets.filterBadeLight, backgroundColor: badge.on, disabledBackgroundColor: badge.off };

  const filled = {
    backgroundColor: chosen('buttons.generalColor', accentColor),
    backgroundColorDisabled: chosen('buttons.generalDisabledColor', accentColorDisabled),
    text: { color: white, disabledColor: white },
  };
  const outline = { color: white, width: 2, radius: 0 };
  const graphColor = { color: chosen('graph.color', accentColor) };
  const graphButton = chosen('graph.button.backgroundColor', accentColor);

  const customThemeData = {
    type: statusBar[barMode],
    accentColor,
    backgroundColor: white,
    buttons: {
      link: { text: { color: linkColor } },
      general: { ...filled, border: outline },
      primary: filled,
      secondary: {
        backgroundColor: transparent,
        backgroundColorDisabled: transparent,
        text: { color: white, disabledColor: white },
        border: outline,
      },
    },
    texts: { general: { color: white }, title: { color: black }, p: { color: darkGrey } },
    icons: { general: { color: chosen('icons.color', accentColor), disabledColor: find('icons.disabledColor') } },
    appBar,
    bottomBar: {
      button: {
        text: {
          color: chosen('bottomBar.button.textColor', accentColor),
          disabledColor: accentColorDisabled,
          inactiveColor: customColor.inactiveColor,
        },
      },
      title: { color: white },
      backgroundColor: chosen('bottomBar.backgroundColor', customColor.milkWhite),
    },
    progressBar: { backgroundColor: lightGray, barColor: chosen('progressBar.barColor', accentColor) },
    errorColor: customColor.red,
    assets: {
      splashScreenUrl: nativePicture('qrva_splash'),
      tallLogoUrl: nativePicture('qrva_tall_logo'),
      topBarLogoUrl: nativePicture('qrva_mobile_top_bar'),
    },
    splash: { pageColor: black, groupTextColor: white },
    filterBadge,
    notificationBadge: {
      backgroundColor: chosen('notificationBadge.backgroundColor', customColor.red),
      disabledBackgroundColor: chosen('notificationBadge.disabledBackgroundColor', customColor.red),
    },
    graph: {
      data: { line: graphColor, circle: graphColor, text: graphColor },
      button: {
        backgroundColor: graphButton,
        backgroundColorDisabled: white,
        text: { color: white, inactiveColor: graphButton },
      },
    },
  } satisfies PartialTheme & Record<string, unknown>;

  const MainScreenTheme: PartialTheme = {
    type: customThemeData.type,
    appBar: { ...appBar, logo: nativePicture('qrva_mobile_top_bar') },
  };

  const isLoginDark = mode('login') === 'dark';
  const loginText = isLoginDark ? white : black;
  const loginInput = find('login.input.color');
  const LoginTheme: PartialTheme = {
    type: statusBar[mode('login')],
    buttons: {
      general: {
        backgroundColor: chosen('login.button.backgroundColor', white),
        backgroundColorDisabled: chosen('login.button.backgroundColorDisabled', 'rgba(255, 255, 255, 0.3)'),
        text: { color: chosen('login.button.textColor', accentColor) },
      },
      secondary: {
        backgroundColor: linkColor,
        disabledBackgroundColor: transparent,
        text: { color: white, disabledColor: white },
      },
      link: { text: { color: isLoginDark ? white : accentColor } },
    },
    input: {
      color: loginInput || loginText,
      cursorColor: loginInput || loginText,
      hintColor: loginInput || (isLoginDark ? white : darkGrey),
      backgroundColor: isLoginDark ? 'rgba(255, 255, 255, 0.2)' : 'rgba(144, 144, 144, 0.2)',
      border: { borderColor: transparent },
    },
    formDivivder: 'rgba(151, 151, 151, 0.2)',
    appBar: { backgroundColor: transparent, button: { text: { color: white } } },
    texts: { general: { color: loginText } },
    progressBar: { backgroundColor: white, barColor: accentColor },
    backgroundColor: white,
  };

  const isSequenceDark = mode('loginSequence') === 'dark';
  const LoginSequenceTheme: PartialTheme = {
    type: statusBar[mode('loginSequence')],
    progressBar: {
      backgroundColor: isSequenceDark ? white : lightGray,
      barColor: chosen('loginSequence.progressBar.barColor', accentColor),
    },
    texts: {
      general: { color: white },
      title: { color: isSequenceDark ? white : black },
      p: { color: isSequenceDark ? lightGray : darkGrey },
    },
    backgroundColor: chosen('loginSequence.backgroundColor', black),
  };

  return { customColor, customThemeData, ThemeData: customThemeData, MainScreenTheme, LoginTheme, LoginSequenceTheme };
}

/** The layer that a published business lays over the standard app. */
export function brandingLayer({
  isAppCustom,
  topBarColor,
  splashBackground,
}: {
  isAppCustom?: boolean;
  topBarColor?: string | null;
  splashBackground?: string;
}): PartialTheme {
  if (isAppCustom !== true) return {};
  // Businesses with a white splash page have dark marks on their bars. Only this spelling was ever stored for it.
  if (topBarColor && splashBackground !== '#FFF') {
    return {
      type: 'light-content',
      appBar: { ...themePresets.appBarDark, backgroundColor: topBarColor },
      filterBadge: { ...themePresets.filterBadeDark, color: topBarColor },
    };
  }
  const barColor = topBarColor || colors.topBarColor;
  return {
    type: 'dark-content',
    appBar: { ...themePresets.appBarLight, backgroundColor: barColor },
    filterBadge: { ...themePresets.filterBadeLight, color: barColor },
  };
}
