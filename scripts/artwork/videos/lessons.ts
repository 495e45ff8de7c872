/*
 * Draws the moments of two short films, a greeting and a lesson, as SVG markup without the outer
 * tag. Both depend on the time alone, so a still can be taken at any moment without drawing those
 * before it. Eased steps from 0 to 1 drive what appears, moves and grows, and one helper sets all
 * captions.
 */
import { colors } from '@/ui/theme/colors';
import { bust, PEOPLE, skinOf } from '../drawings/portraits';

/** Runs from 0 to 1 between two moments, gently. */
export function rise(time: number, from: number, to: number): number {
  // Times outside the two moments are held at 0 or 1, and the curve is flat at both ends. From 0.4
  // to 1.2, a time of 0.6 is a quarter of the way and gives about 0.16. The moments must differ,
  // as their distance is the divisor.
  const part = Math.min(1, Math.max(0, (time - from) / (to - from)));
  return part * part * (3 - 2 * part);
}

/**
 * x is the middle of the text. The text goes into the markup as it is, so characters such as &
 * must come escaped.
 */
export const words = (text: string, x: number, y: number, size: number, more = ''): string =>
  `<text x="${x}" y="${y}" font-family="Hanken Grotesk" font-weight="700" font-size="${size}" text-anchor="middle" ${more}>${text}</text>`;

/** A trainer waves, upright, 720 by 1280. */
export function greeting(time: number): string {
  const trainer = PEOPLE[1];
  if (!trainer) return '';
  const skin = skinOf(trainer);
  // One rise times the reverse of another: the hand is up from 1.2 to 5 seconds and gone again at
  // 5.8. The wave is multiplied by it, so it fades as the hand sinks.
  const up = rise(time, 0.4, 1.2) * (1 - rise(time, 5, 5.8));
  const wave = up * 13 * Math.sin(time * 7);
  const nod = 6 * Math.sin(time * 2.1);
  const fingers = [-34, -12, 11, 33]
    .map(
      (turn, index) =>
        `<path d="M0-30V${[-104, -124, -124, -108][index] ?? -108}" transform="rotate(${turn * 0.62})" stroke-width="27"/>`,
    )
    .join('');
  // With the hand down its origin is at 1430, below the picture's 1280; fully up it is at 820.
  const hand =
    `<g transform="translate(622 ${1430 - 610 * up}) rotate(${10 + wave})" stroke="${skin}" fill="${skin}" stroke-linecap="round" stroke-linejoin="round">` +
    `<path d="M0 40 14 420" stroke-width="74"/><path d="M-26-36H26L24 24H-22Z" stroke-width="36"/>${fingers}<path d="M-30 10-76-34" stroke-width="28"/>` +
    `<path d="M14 250 20 470" stroke="${colors.lightBlue}" stroke-width="112"/></g>`;
  return (
    '<rect width="720" height="1280" fill="#F6DCCB"/><circle cx="360" cy="620" r="330" fill="#FBEADF"/>' +
    `<g transform="translate(-40 ${438 + nod}) scale(2.72)">${bust(trainer)}</g>` +
    hand +
    words('Welcome!', 360, 190, 84, `fill="${colors.dark}" opacity="${rise(time, 0.8, 1.6)}"`) +
    words('Good to have you here', 360, 262, 40, `fill="${colors.gray4}" opacity="${rise(time, 1.6, 2.4)}"`)
  );
}

/** What belongs on a plate, 1280 by 720. Its title and the plate stand in the middle 400, all that an upright still shows. */
export function lesson(time: number): string {
  const portions = [
    { from: -90, to: 90, color: colors.green, name: 'Vegetables', x: 1050, y: 300, at: 0.5 },
    { from: 90, to: 180, color: colors.orange1, name: 'Protein', x: 300, y: 560, at: 1.7 },
    { from: 180, to: 270, color: '#D9A441', name: 'Grains', x: 300, y: 230, at: 2.6 },
  ];
  // As y grows downwards, degrees run clockwise from the right: 90 is the bottom and 270 the top.
  // Vegetables, from -90 to 90, fill the right half.
  const at = (degrees: number, radius: number): string =>
    `${640 + radius * Math.cos((degrees * Math.PI) / 180)} ${385 + radius * Math.sin((degrees * Math.PI) / 180)}`;
  const slices = portions.map(({ from, to, color, name, x, y, at: start }) => {
    const grown = rise(time, start, start + 0.9);
    // Nothing is drawn before the start, where the end below would fall behind the beginning.
    if (grown === 0) return '';
    // Grains half grown end at 180 + 45 - 0.01 = 224.99. Fully grown vegetables span 179.99
    // degrees, so the flag for a large arc stays 0.
    const end = from + (to - from) * grown - 0.01;
    return (
      `<path d="M640 385L${at(from, 146)}A146 146 0 ${end - from > 180 ? 1 : 0} 1 ${at(end, 146)}Z" fill="${color}" stroke="#FFFFFF" stroke-width="10" stroke-linejoin="round"/>` +
      words(name, x, y, 52, `fill="${color === '#D9A441' ? '#8A5A00' : color}" opacity="${grown}"`)
    );
  });
  return (
    `<rect width="1280" height="720" fill="${colors.accentTint}"/>` +
    words('A balanced plate', 640, 112, 48, `fill="${colors.dark}"`) +
    `<circle cx="640" cy="385" r="188" fill="#FFFFFF" stroke="${colors.dark}" stroke-width="9"/>` +
    `<circle cx="640" cy="385" r="157" fill="${colors.dashboardBg}"/>${slices.join('')}`
  );
}
