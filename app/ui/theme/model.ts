import type { ImageSourcePropType } from 'react-native';
import { colors } from './colors';

interface TextTheme {
  color?: string;
  disabledColor?: string;
  inactiveColor?: string;
  pressedColor?: string;
}
interface Border {
  color: string;
  width: number;
  radius: number;
}
/** The disabled background has two names. Readers use the one that their button's record has. */
interface ButtonTheme {
  backgroundColor: string;
  disabledBackgroundColor?: string;
  backgroundColorDisabled?: string;
  text: TextTheme;
  border?: Border;
}
interface BadgeTheme {
  color: string;
  disabledColor?: string;
  disableColor?: string;
  backgroundColor: string;
  disabledBackgroundColor: string;
}
interface BarTheme {
  backgroundColor: string;
  title: { color: string };
  subTitle: { color: string };
  /** Shown in place of a title. */
  logo?: ImageSourcePropType;
}
interface InputTheme {
  border: { borderColor: string };
  color?: string;
  accentColor?: string;
  disabledColor?: string;
  hintColor?: string;
  errorColor?: string;
  cursorColor?: string;
  backgroundColor?: string;
}
type StatusBarType = 'light-content' | 'dark-content';

/** Every colour that a business or an edition may choose. */
export interface ThemeData {
  type: StatusBarType;
  primaryColor: string;
  accentColor: string;
  backgroundColor: string;
  errorColor: string;
  /** Misspelt since ever; businesses have stored it so. */
  formDivivder: string;
  disabledColor?: string;
  texts: { general: TextTheme; title: TextTheme; p: TextTheme };
  input: InputTheme;
  icons: { general: { color: string; disabledColor: string } };
  progressBar: { backgroundColor: string; barColor: string };
  /** Pictures of an edition that the native app carries. */
  assets: Partial<Record<'splash' | 'tallLogo' | 'topBarLogo', null>> &
    Partial<Record<'splashScreenUrl' | 'tallLogoUrl' | 'topBarLogoUrl', ImageSourcePropType>>;
  splash: { pageColor: string; groupTextColor: string };
  buttons: { link: ButtonTheme; general: ButtonTheme; primary: ButtonTheme; secondary: ButtonTheme };
  appBar: BarTheme & { button: ButtonTheme };
  bottomBar: BarTheme & { button: { text: TextTheme } };
  filterBadge: BadgeTheme;
  notificationBadge: BadgeTheme;
  graph: {
    backgroundColor: string;
    yAxis: { grid: { color: string }; text: { color: string } };
    xAxis: { grid: { color: string }; text: { color: string } };
    marker: { text: { color: string } };
    data: { line: { color: string }; circle: { color: string }; text: { color: string } };
    button: ButtonTheme;
  };
}

/** What the signed-in business's branding adds at the top level. */
export interface BrandingData {
  isAppCustom?: boolean;
  hasLogo?: boolean;
  groupLogoUri?: string | null;
  splashBackground?: string;
  groupName?: string;
  topBarColor?: string | null;
  tallLogoUrl?: string;
  splashScreenUrl?: string;
  topBarLogoUrl?: string;
}

export type Theme = ThemeData & BrandingData;

type DeepPartial<T> = T extends object ? { [Key in keyof T]?: DeepPartial<T[Key]> | undefined } : T;
export type PartialTheme = DeepPartial<Omit<Theme, 'appBar'>> & {
  appBar?: DeepPartial<Omit<Theme['appBar'], 'logo'>> & { logo?: ImageSourcePropType };
};

const { transparent, white, lightBlue } = colors;
const noBorder: Border = { color: transparent, width: 0, radius: 0 };
const filled = (backgroundColor: string): ButtonTheme => ({
  backgroundColor,
  backgroundColorDisabled: colors.lightBlueWithOpacity,
  text: { color: white, disabledColor: white },
  border: noBorder,
});
const onDark: TextTheme = { color: white, disabledColor: colors.whiteDisabled, inactiveColor: colors.whiteInactive };
const axis = { grid: { color: '#D8D8D8' }, text: { color: colors.gray3 } };

export const defaultThemeData: ThemeData = {
  // What iOS has by default. Android's own would be white on the white page of the sign-in.
  type: 'dark-content',
  primaryColor: lightBlue,
  accentColor: lightBlue,
  backgroundColor: white,
  errorColor: colors.red,
  formDivivder: colors.lightGray,
  texts: { general: {}, title: { color: colors.onBoardingTitle }, p: { color: colors.gray4 } },
  input: { border: { borderColor: colors.lightGray } },
  icons: { general: { color: colors.blue1, disabledColor: colors.blue1 } },
  progressBar: { backgroundColor: colors.lightGray, barColor: colors.blue1 },
  assets: { splash: null, tallLogo: null, topBarLogo: null },
  splash: { pageColor: colors.black, groupTextColor: white },
  buttons: {
    link: {
      backgroundColor: transparent,
      disabledBackgroundColor: transparent,
      text: {
        color: lightBlue,
        disabledColor: colors.lightBlueWithOpacity,
        inactiveColor: colors.gray,
        pressedColor: colors.grayAluminium,
      },
      border: noBorder,
    },
    general: filled(lightBlue),
    primary: filled(lightBlue),
    secondary: filled(colors.gray),
  },
  appBar: {
    backgroundColor: lightBlue,
    title: { color: white },
    subTitle: { color: white },
    button: {
      backgroundColor: transparent,
      disabledBackgroundColor: transparent,
      text: onDark,
      border: noBorder,
    },
  },
  bottomBar: {
    backgroundColor: white,
    title: { color: white },
    subTitle: { color: white },
    button: {
      text: { color: lightBlue, disabledColor: colors.lightBlueWithOpacity, inactiveColor: colors.grayAluminium },
    },
  },
  filterBadge: {
    color: lightBlue,
    disabledColor: colors.disabledLightBlue,
    backgroundColor: white,
    disabledBackgroundColor: colors.whiteDisabled,
  },
  notificationBadge: {
    color: white,
    disableColor: colors.whiteDisabled,
    backgroundColor: colors.pink,
    disabledBackgroundColor: colors.pink,
  },
  graph: {
    backgroundColor: white,
    yAxis: axis,
    xAxis: axis,
    marker: { text: { color: colors.grayAluminium } },
    data: { line: { color: lightBlue }, circle: { color: lightBlue }, text: { color: lightBlue } },
    button: { backgroundColor: '#DCF7FF', backgroundColorDisabled: white, text: { color: lightBlue } },
  },
};

export const themePresets = {
  appBarDark: {
    button: { backgroundColor: transparent, disabledBackgroundColor: transparent, text: onDark },
    title: { color: white },
    subTitle: { color: white },
    backgroundColor: lightBlue,
  },
  appBarLight: {
    button: {
      backgroundColor: transparent,
      disabledBackgroundColor: transparent,
      text: { color: colors.dark, disabledColor: colors.grayAluminium, inactiveColor: colors.lightGray },
    },
    title: { color: colors.dark },
    subTitle: { color: colors.orange },
    backgroundColor: colors.lightGray1,
  },
  filterBadeDark: {
    color: lightBlue,
    disabledColor: colors.lightGray3,
    backgroundColor: white,
    disabledBackgroundColor: colors.whiteDisabled,
  },
  filterBadeLight: {
    color: white,
    disabledColor: colors.lightGray,
    backgroundColor: colors.dark,
    disabledBackgroundColor: colors.grayAluminium,
  },
};
