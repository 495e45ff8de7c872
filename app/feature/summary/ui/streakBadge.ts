import { colors } from '@/ui/theme/colors';

const sheet = 'M12 12.7h167a10 10 0 0 1 10 10V186a10 10 0 0 1-10 10H12a10 10 0 0 1-10-10V22.7a10 10 0 0 1 10-10Z';
const band = 'M12 12.7h167a10 10 0 0 1 10 10v56.8H2V22.7a10 10 0 0 1 10-10Z';
const ring = (x: number): string =>
  `<path d="M${x} 8v22" stroke="#8A5300" stroke-width="15" stroke-linecap="round"/>` +
  `<path d="M${x} 6v21" stroke="#FFC73D" stroke-width="9" stroke-linecap="round"/>`;

/** A calendar sheet in two rings. */
const draw = (bandColor: string, body: string, word: string): string =>
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 191 198" fill="none">' +
  `<path d="${sheet}" fill="${body}"/><path d="${band}" fill="${bandColor}"/>${ring(50)}${ring(141)}${word}</svg>`;

const letters = [
  'M17 5C13 0 3 0 3 8c0 9 15 5 15 14 0 8-11 8-16 2',
  'M0 2h20M10 2v26',
  'M3 28V2h7c10 0 10 14 0 14H3m8 0 8 12',
  'M17 2H3v26h14M3 15h12',
  'm0 28 10-26 10 26M4 19h12',
  'M3 2v26M18 2 3 18m6-6 10 16',
].map((letter, index) => `<path transform="translate(${20 + index * 26} 41)" d="${letter}"/>`);

/** Both sides of the badge that tells of a habit's streak. The number of days is written on its lower part. */
export const streakBadge = {
  front: draw(
    '#C27500',
    colors.white,
    `<g stroke="${colors.white}" stroke-width="6.5" stroke-linecap="round" stroke-linejoin="round">${letters.join('')}</g>`,
  ),
  back: draw('#B36B00', colors.gray6, ''),
};
