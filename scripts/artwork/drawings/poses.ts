/*
 * Draws the guides for progress photos, the pictures shown before there is a first one, and a
 * sample series of such photos. All of them scale the figure from `standing`, which is measured in
 * centimetres from the feet, and turn it upright with a negative y scale. The guides have a dark
 * outline; the sample leaves it out, so that `standing` draws thin lines in `shade` instead.
 */
import { colors } from '@/ui/theme/colors';
import type { Sex, View } from './body';
import { standing, type Look } from './standing';
import { DEEP_TINT } from './tint';

const GUIDE: Look = { skin: colors.white, clothes: colors.lightBlue, hair: colors.dark, outline: colors.dark };

const figure = (sex: Sex, view: View): string =>
  `<path d="M28 262h104" stroke="${colors.dark}" stroke-width="2.6" stroke-linecap="round"/>` +
  `<g transform="translate(${view === 'side' ? 78 : 80} 259) scale(1.33 -1.33)">${standing(sex, view, GUIDE)}</g>`;

const page = (content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 280"><rect width="160" height="280" rx="12" fill="${colors.accentTint}"/>${content}</svg>`;

/** The corners of a camera's view, and the first picture's spark. */
const viewfinder =
  `<path d="M12 36V20a8 8 0 0 1 8-8h16M124 12h16a8 8 0 0 1 8 8v16M148 244v16a8 8 0 0 1-8 8h-16M36 268H20a8 8 0 0 1-8-8v-16" ` +
  `fill="none" stroke="${colors.lightBlue}" stroke-width="4" stroke-linecap="round"/>`;

/** How to stand for a progress photo, and what stands in place of the first one. */
export const poses = {
  maleFront: () => page(figure('male', 'front')),
  maleSide: () => page(figure('male', 'side')),
  maleBack: () => page(figure('male', 'back')),
  femaleFront: () => page(figure('female', 'front')),
  femaleSide: () => page(figure('female', 'side')),
  femaleBack: () => page(figure('female', 'back')),
  // The smaller figure stays centred between the corners: 80 * 0.85 + 12 = 80, and its ground line
  // moves up from 262 to about 243.
  emptyMale: () => page(viewfinder + `<g transform="translate(12 20) scale(0.85)">${figure('male', 'front')}</g>`),
  emptyFemale: () => page(viewfinder + `<g transform="translate(12 20) scale(0.85)">${figure('female', 'front')}</g>`),
};

/** The sample client over four months: a little less around the waist each time. */
function progress(view: View, month: number): string {
  // Months 1 to 4 give 2.7, 1.8, 0.9 and 0 centimetres more around the waist; a fifth would go
  // below zero. Odd months wear light blue, even ones dark.
  const look: Look = {
    skin: '#E0A982',
    shade: '#C98F68',
    hair: '#5B2E1E',
    clothes: month % 2 === 0 ? colors.dark : colors.lightBlue,
    more: 3.6 - month * 0.9,
  };
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 1200">' +
    `<rect width="900" height="1200" fill="${colors.accentTint}"/><rect y="1050" width="900" height="150" fill="${DEEP_TINT}"/>` +
    `<ellipse cx="450" cy="1106" rx="150" ry="16" fill="#9CCEDB"/>` +
    `<g transform="translate(450 1110) scale(6.1 -6.1)">${standing('female', view, look)}</g></svg>`
  );
}

/**
 * Three views times four months make twelve drawings, from `progress-front-1` to
 * `progress-back-4`.
 */
export const progressPhotos = Object.fromEntries(
  (['front', 'side', 'back'] as const).flatMap((view) =>
    [1, 2, 3, 4].map((month) => [`progress-${view}-${month}`, () => progress(view, month)]),
  ),
);
