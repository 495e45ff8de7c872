/*
 * Draws pictures of devices as SVG strings: wide banners of 343 by 160 and pages of 280 by 240
 * with a round background. Small helpers write single shapes, and larger parts are put together
 * from them around an origin of their own, which at then moves and scales into place. Later markup
 * covers earlier markup, so the order of joined strings decides what lies in front. The fixed
 * parts are built once on loading, the finished pictures when their function is called.
 */
import { colors } from '@/ui/theme/colors';
import { bust, PEOPLE } from './portraits';
import { DEEP_TINT } from './tint';

const { dark, white, accentTint: tint, lightBlue: accent, lightBlue5: light } = colors;

/**
 * The group turns filling off for everything inside, so a shape that wants a fill must say so. Its
 * round line ends also turn the tiny h.1 strokes of the tracker into dots.
 */
export const svg = (width: number, height: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">` +
  `<g fill="none" stroke-linecap="round" stroke-linejoin="round">${content}</g></svg>`;

/**
 * Scaling happens before the move, so x and y are not scaled. A phone at 248, 12 with 0.74 is
 * about 71 by 136 and ends near 319, 148, inside the banner.
 */
export const at = (x: number, y: number, content: string, scale = 1): string =>
  `<g transform="translate(${x} ${y})${scale === 1 ? '' : ` scale(${scale})`}">${content}</g>`;

/**
 * The look is put into the tag as it stands and must be complete attributes, such as those inked
 * returns.
 */
export const box = (x: number, y: number, width: number, height: number, radius: number, look: string): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${look}/>`;

export const disc = (x: number, y: number, radius: number, look: string): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" ${look}/>`;

export const stroke = (d: string, color: string, width: number): string =>
  `<path d="${d}" stroke="${color}" stroke-width="${width}"/>`;

export const inked = (color: string, width = 4): string => `fill="${color}" stroke="${dark}" stroke-width="${width}"`;

/** A phone of 96 by 184 whose screen begins at 8, 14 and measures 80 by 150. */
export const phone = (screen: string, body: string = white): string =>
  box(0, 0, 96, 184, 14, inked(body)) + box(8, 14, 80, 152, 5, `fill="${tint}"`) + at(8, 14, screen);

/** A watch of 76 by 88 with its strap, around the point 0, 0. */
const watch = (face: string): string =>
  `<path d="M-26-40-20-96h40l6 56ZM-26 40l6 56h40l6-56Z" ${inked(accent)}/>` +
  box(38, -14, 7, 20, 3, inked(white)) +
  box(-40, -46, 80, 92, 22, inked(dark)) +
  face;

/**
 * Each full ring is a track with an open arc laid over it, so the track shows in the gap. The
 * radii 27 and 15 with a width of 8 leave 4 between the rings.
 */
const rings =
  disc(0, 0, 27, `stroke="${colors.infoText}" stroke-width="8"`) +
  stroke('M0-27a27 27 0 1 1-26 20', light, 8) +
  disc(0, 0, 15, `stroke="${colors.infoText}" stroke-width="8"`) +
  stroke('M0-15a15 15 0 1 1-11 25', white, 8);

/**
 * All bars stand on y 14. Capital V gives the height of the top, small v the length: v-22 ends at
 * -8, V-2 at -2.
 */
const sleepBars = stroke('M-24 14V2M-12 14v-22M0 14V-2M12 14v-30M24 14V-6', light, 7) + stroke('M-26 26h52', white, 4);
/**
 * The outline has the colour of the fill and merely rounds and thickens the shape.
 */
const bolt = `<path d="M4-30-16 6H0l-4 24 20-36H0Z" fill="${light}" stroke="${light}" stroke-width="3"/>`;

const moon = (x: number, y: number): string =>
  at(x, y, `<path d="M8-20A21 21 0 1 0 20 8 17 17 0 0 1 8-20Z" ${inked(white)}/>`);
const star = (x: number, y: number): string => stroke(`M${x - 6} ${y}h12M${x} ${y - 6}v12`, accent, 4);
/**
 * The rays begin at 24, clear of the disc, whose outline ends at 13 + 2 = 15.
 */
const sun = (x: number, y: number): string =>
  at(
    x,
    y,
    disc(0, 0, 13, inked(white)) +
      stroke('M0-24v-6M0 24v6M-24 0h-6M24 0h6M-17-17l-4-4M17-17l4-4M-17 17l-4 4M17 17l4 4', dark, 4),
  );

const banner = (content: string): string => svg(343, 160, box(0, 0, 343, 160, 0, `fill="${tint}"`) + content);
/**
 * The background has to come first, or it would cover the content.
 */
const page = (content: string): string => svg(280, 240, disc(140, 122, 106, `fill="${tint}"`) + content);

/** Steps over a week, and a list. */
const chart =
  stroke('M12 70V50M26 70V34M40 70V42M54 70V22M68 70V36', accent, 8) +
  stroke('M12 96h40M12 112h56M12 128h32', DEEP_TINT, 8);

/** What a friend answers; `side` -1 speaks to the right. */
const bubble = (x: number, y: number, side: 1 | -1): string =>
  `<g transform="translate(${x} ${y}) scale(${side} 1)">` +
  `<path d="M-24-22h48a10 10 0 0 1 10 10v22a10 10 0 0 1-10 10H4L-14 34V20h-10a10 10 0 0 1-10-10v-22a10 10 0 0 1 10-10Z" ${inked(white)}/>` +
  `<path d="M0 12c-8-6-14-11-14-18a7 7 0 0 1 14-3 7 7 0 0 1 14 3c0 7-6 12-14 18Z" fill="${accent}"/></g>`;

/** A narrow band with a small screen, lying on its side. */
const tracker =
  `<path d="M-104-17h208a17 17 0 0 1 0 34h-208a17 17 0 0 1 0-34Z" ${inked(accent)}/>` +
  stroke('M-96 0h.1M-82 0h.1M-68 0h.1M76 0h20', white, 5) +
  box(-44, -25, 88, 50, 16, inked(dark)) +
  stroke('M-30 2h12l7-14 10 24 8-10h20', light, 5);

const scale =
  box(-74, -50, 148, 104, 18, inked(white)) +
  box(-28, -38, 56, 26, 8, inked(dark)) +
  stroke('M-14-25h6M0-25h14', light, 5) +
  `<path d="M-46 10c0-8 18-8 18 0l-2 26c-1 8-13 8-14 0ZM28 10c0-8 18-8 18 0l-2 26c-1 8-13 8-14 0Z" fill="${DEEP_TINT}"/>`;

/**
 * Rows are 44 apart and counted by place in this list, not by index in PEOPLE, so the third row,
 * index 6, starts 88 down. A person who is not there leaves an empty row, and the others keep
 * their places.
 */
const friends = [0, 1, 6].map((index, row) => {
  const person = PEOPLE[index];
  if (!person) return '';
  const line =
    box(34, 12 + row * 44, 34, 7, 3.5, `fill="${accent}"`) + box(34, 24 + row * 44, 24, 6, 3, `fill="${DEEP_TINT}"`);
  // The clip sits on a group without a transform, so its circle is measured in the screen's units,
  // while the bust inside is scaled on its own. Each row needs its own id, or the rows would share
  // one circle.
  return (
    `<clipPath id="friend${row}"><circle cx="18" cy="${21 + row * 44}" r="13"/></clipPath>` +
    `<g clip-path="url(#friend${row})">${box(4, 6 + row * 44, 30, 30, 0, `fill="${white}"`)}` +
    `${at(4, 7 + row * 44, bust(person), 0.094)}</g>${line}`
  );
});

export const devices = {
  fitbit: () => banner(at(122, 80, tracker, 0.92) + at(248, 12, phone(chart), 0.74)),
  withings: () => banner(at(118, 80, scale) + at(232, 12, phone(chart), 0.74)),
  // The scaled phone covers about 136 to 207, and the bubbles end at 112 and begin at 232, so they
  // stand clear on either side with their tails towards it.
  facebook: () => banner(at(136, 12, phone(friends.join('')), 0.74) + bubble(78, 70, -1) + bubble(266, 92, 1)),
  appleWatch: () => banner(at(122, 80, watch(rings), 0.76) + at(218, 12, phone(chart), 0.74)),
  wearByDay: () =>
    page(at(140, 122, watch(rings)) + sun(56, 62) + stroke('M196 178h22M206 164h26M214 192h14', accent, 4)),
  // The cable begins at 140, 160, inside the disc of radius 62, and is drawn before it so that its
  // end disappears beneath. The watch then lies on the disc.
  chargeBeforeBed: () =>
    page(
      stroke('M140 160c0 60 66 20 84 56', dark, 5) +
        disc(140, 122, 62, inked(white)) +
        at(140, 122, watch(bolt), 0.92) +
        moon(62, 66),
    ),
  wearToSleep: () =>
    page(at(140, 122, watch(sleepBars)) + moon(58, 66) + star(212, 60) + star(228, 96) + star(70, 172)),
};
