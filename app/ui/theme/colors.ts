/**
 * The palette. Texts are read on these colours, so their contrast is checked in `colors.test.ts`. Several names may
 * stand for one value: each says what it colours.
 */
const ink = '#12252D';
/**
 * The same colour is written out as 0,112,144 in `lightBlueWithOpacity`, which does not follow a
 * change made here.
 */
const accent = '#007090';
/**
 * Serves as text on light grounds and, as `green3`, as a ground for white text. A lighter shade
 * weakens both uses. `status2` holds the same value as a literal and stays behind if this changes.
 */
const positive = '#2C7A3F';
/**
 * Colours pages as well as the title in the navigation bar, so tinting it for the page would tint
 * that title too.
 */
const white = '#FFFFFF';
/**
 * Not pure black: its channels are 10,19,23, the numbers that the see-through shades such as
 * `blackWithOpacity` repeat by hand.
 */
const black = '#0A1317';
/**
 * Used for error text and also as a ground under white text, both of which the contrast test
 * covers. `status8` repeats the value as a literal.
 */
const red = '#C4243B';
/**
 * For lines and borders. None of its names is a ground in the contrast test, so nothing there
 * vouches for text on it.
 */
const hairline = '#DFE6E9';
/**
 * The contrast test knows this ground by the name `dashboardBg`. A darker shade lowers the ratio
 * of the dark texts listed there, and the other names for it change along.
 */
const pale = '#F2F6F7';
/**
 * Both a text colour, as `gray2`, and the ground under white text in `noInternetConnectionBk`.
 * Darkening it helps both, lightening it harms both.
 */
const quiet = '#43565F';
/**
 * Reaches a contrast of only about 2.6 on white, well below the 4.5 asked of texts.
 */
const pressedGray = '#93A4AC';

/**
 * The see-through entries spell their base colour as numbers: 18,37,45 is `ink`, #12252D, so
 * changing that constant means changing these by hand. Some groups repeat values in the same way,
 * as `carbs` does with `blueGraphCarb` and `fat` with `pink1`. The contrast test looks names up at
 * the top level, so the colours inside the groups are not reached by it. `RPEstatuses` counts from
 * 0 to 9, ten entries like the ten words in `rpe.statusText`. In `summary`, `innerCircle` and
 * `number` hold equal values for each kind.
 */
export const colors = {
  // Text and ink
  black,
  black1: black,
  dark: ink,
  dark1: ink,
  onBoardingTitle: ink,
  dark2: '#2A3E47',
  infoText: '#2A3E47',
  darkGray: '#3A4D56',
  gray2: quiet,
  gray4: quiet,
  gray: '#52656E',
  gray3: '#586B74',
  /** The lightest grey that may carry text. */
  grayAluminium: '#5C6F78',
  inputBorder: '#7C8E97',
  /** These three are for pressed and disabled parts only. */
  grayPressedColor: pressedGray,
  datePickerDisable: pressedGray,
  calendarDisabledItemColor: pressedGray,

  // Fills and lines
  lightGray3: '#B9C6CC',
  sectionSeparatorColor: '#B9C6CC',
  lightGray: '#D5DEE2',
  workoutIntervalDivider: '#D5DEE2',
  lightGray2: hairline,
  lightGrayBorder: hairline,
  gray7: hairline,
  listSeparatorColor: hairline,
  headerBorderBottom: hairline,
  gray6: '#E3E9EC',
  settingsBackground: '#F0F4F6',
  dashboardBg: pale,
  lightGray1: pale,
  gray5: pale,
  topBarColor: pale,
  photoPlaceholder: pale,
  headerBackgroundIos: white,
  pageBackgroundColor: white,
  white,
  navbarTitleColor: white,
  cameraControl: white,
  highlightColor: '#E6F2F5',

  // Meaning
  lightBlue: accent,
  blue1: accent,
  topBarBackgroundColor: accent,
  graphDateSelected: accent,
  /** The accent on dark grounds. */
  lightBlue5: '#5CC4DB',
  disabledLightBlue: '#99C6D3',
  /** Discs behind icons, own reactions, drawn thumbnails. */
  accentTint: '#DCF0F5',
  green: positive,
  green2: positive,
  green3: positive,
  lightGreen: positive,
  orange: '#B8410A',
  orange2: '#B8410A',
  orange1: '#BD430A',
  orange3: '#8F3206',
  red,
  inputError: red,
  delete: red,
  pink: red,
  pink1: '#B93A70',
  blueGraphCarb: '#2A68C6',
  /** On black only. */
  yellow2: '#FFC73D',
  gray8: ink,
  workoutTimerBackground: ink,
  targetInputBackground: '#1D3640',
  videoCallButton: '#2E444E',
  noInternetConnectionBk: quiet,
  autoPostMessage: '#E3F2F6',
  autoPostPBMessage: '#FFF0E0',

  // See-through
  transparent: 'transparent',
  lightBlueWithOpacity: 'rgba(0,112,144,0.4)',
  whiteInactive: 'rgba(255,255,255,0.85)',
  whiteDisabled: 'rgba(255,255,255,0.5)',
  activityOverlayColor: 'rgba(255,255,255,0.7)',
  countDownOverlayColor: 'rgba(18,37,45,0.94)',
  resumeOverlayColor: 'rgba(18,37,45,0.8)',
  loaderOverlay: 'rgba(18,37,45,0.45)',
  greyWithOpacity: 'rgba(18,37,45,0.45)',
  blackWithOpacity: 'rgba(10,19,23,0.5)',
  shadowWithOpacity: 'rgba(10,19,23,0.5)',
  photoWithOpacity: 'rgba(10,19,23,0.6)',
  cameraControlsBackground: 'rgba(10,19,23,0.6)',
  darkGrayWithOpacity: 'rgba(18,37,45,0.5)',
  welcomeVideoTextShadow: 'rgba(10,19,23,0.75)',

  // Groups
  macroColors: { protein: positive, fat: '#B93A70', carbs: '#2A68C6' },
  workoutBuilder: { dividerColor: accent, dividerColorNext: '#7A4B9E' },
  RPEstatuses: {
    status0: '#1F6F8B',
    status1: '#1F7568',
    status2: '#2C7A3F',
    status3: '#4F7420',
    status4: '#6F6A0E',
    status5: '#876008',
    status6: '#A05206',
    status7: '#B5400F',
    status8: '#C4243B',
    status9: '#93132F',
  },
  summary: {
    dark: ink,
    light: positive,
    shareOverlay: ink,
    circle: { cardio: positive, workout: accent, custom: '#52656E', weight: '#B93A70', habit: '#BD430A' },
    innerCircle: { cardio: '#1F5E2F', workout: '#005A74', custom: '#2A3E47', weight: '#8A2450', habit: '#8F3206' },
    number: { cardio: '#1F5E2F', workout: '#005A74', custom: '#2A3E47', weight: '#8A2450', habit: '#8F3206' },
  },
  videoCallColors: { feedbackBackground: '#2E444E' },
  socialMedia: {
    fbMessenger: '#0A6CE0',
    facebook: '#1469D6',
    twitter: '#14171A',
    whatsapp: '#0F7A4F',
    sms: positive,
    email: '#52656E',
  },
} as const;
