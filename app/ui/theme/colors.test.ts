/*
 * Guards the legibility of the palette by computing the contrast of each listed text and ground.
 * Colours are parsed to numbers, see-through texts are blended with their ground, and the two
 * luminances give the ratio that is held against 4.5, the usual minimum for normal text.
 */
import { colors } from './colors';

type Rgb = [number, number, number];

/**
 * Takes six-digit hex or the `rgba(...)` form. A text without digits, such as the empty one, comes
 * out as opaque black.
 */
function parse(color: string): { rgb: Rgb; alpha: number } {
  const hex = /^#(..)(..)(..)$/.exec(color);
  if (hex) return { rgb: hex.slice(1).map((part) => Number.parseInt(part, 16)) as Rgb, alpha: 1 };
  const [r = 0, g = 0, b = 0, alpha = 1] = color.match(/[\d.]+/g)?.map(Number) ?? [];
  return { rgb: [r, g, b], alpha };
}

/**
 * Relative luminance as defined for sRGB, from 0 for black to 1 for white. The channels are made
 * linear before they are weighted.
 */
function luminance(rgb: Rgb): number {
  const [r, g, b] = rgb.map((part) => {
    const share = part / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as Rgb;
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

function contrast(text: string, ground: string): number {
  const [front, back] = [parse(text), parse(ground)];
  // A see-through text is seen mixed with its ground. White at 0.85 on a ground of 0,112,144
  // becomes about 217,234,238, and that is what gets measured.
  const seen = front.rgb.map((part, i) => part * front.alpha + (back.rgb[i] ?? 0) * (1 - front.alpha)) as Rgb;
  // Sorted so that the lighter one is divided by the darker, whichever of them is the text. The
  // ratio runs from 1 for equal colours to 21 for white and black.
  const [light, dark] = [luminance(seen), luminance(back.rgb)].sort((a, b) => b - a) as [number, number];
  return (light + 0.05) / (dark + 0.05);
}

/**
 * Maps a ground to the names of the texts on it, separated by spaces. Only pairs listed here are
 * checked, so a new use of a colour needs its entry.
 */
const GROUNDS: Record<string, readonly string[]> = {
  white: [
    'black dark dark2 darkGray gray2 gray gray3 grayAluminium lightBlue green3 orange orange1 red pink1 blueGraphCarb',
  ],
  settingsBackground: ['dark gray gray3 grayAluminium lightBlue red'],
  dashboardBg: ['dark gray gray3 grayAluminium lightBlue green3 orange1'],
  accentTint: ['dark lightBlue'],
  highlightColor: ['dark gray lightBlue'],
  autoPostMessage: ['dark gray lightBlue'],
  autoPostPBMessage: ['dark orange1'],
  lightBlue: ['white whiteInactive'],
  dark: ['white lightBlue5'],
  noInternetConnectionBk: ['white'],
  red: ['white'],
  green3: ['white'],
  orange1: ['white'],
  black: ['yellow2 white'],
};

test('every text can be read on the grounds it stands on', () => {
  const palette = colors as unknown as Record<string, string>;
  // Weak pairs are collected before the assertion, so a failure lists all of them with their
  // ratios and not only the first.
  const tooWeak = Object.entries(GROUNDS).flatMap(([ground, texts]) =>
    texts
      .join(' ')
      .split(' ')
      .map((text) => ({ pair: `${text} on ${ground}`, ratio: contrast(palette[text] ?? '', palette[ground] ?? '') }))
      .filter(({ ratio }) => ratio < 4.5),
  );
  expect(tooWeak).toEqual([]);
});
