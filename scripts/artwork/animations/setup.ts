/*
 * Builds one film, at 30 frames a second, in which small scenes follow each other on the screen of
 * a phone. Times are frames of the whole film, so a scene's stretch is also the part to play for
 * it. The scene function gives its things and the phone behind them a shared coming and going,
 * which a thing can replace field by field. In lists of layers and shapes, what comes first lies
 * in front.
 */
import { colors } from '@/ui/theme/colors';
import { hairOutline, headOutline, type Sex } from '../drawings/body';
import { box, drawn, ellipse, evenKeys, fill, film, group, keys, path, stroke, type Layer, type Shape } from './lottie';

const { dark, white, lightBlue: accent, lightBlue5: light, accentTint: tint, green, orange1: ember } = colors;

/**
 * Needs from + 8 no later than leave, and leave + 4 before to; otherwise the keys that scene
 * builds from them run out of order.
 */
type Stretch = readonly [from: number, leave: number, to: number];

/** The middle of the phone's screen, where everything happens. */
const [X, Y] = [115, 122];

/**
 * The outline stands before the fill so that it lies in front; the other way round, the fill would
 * cover the inner half of the line.
 */
const inked = (shape: Shape, color: string = white, width = 4): Shape =>
  group([shape, stroke(dark, width), fill(color)]);
const line = (d: string, color: string, width: number): Shape => group([path(d), stroke(color, width)]);

const phone: readonly Shape[] = [
  line('M-9-89H9', colors.lightGray, 5),
  group([box(-45, -76, 90, 154, 6), fill(tint)]),
  inked(box(-56, -106, 112, 212, 18), white, 5),
];

/** A part of the film: it comes out of the depth (or is there at once), stays, and goes back. */
function scene(name: string, [from, leave, to]: Stretch, things: readonly Layer[], atOnce = false): Layer[] {
  // Without these first keys the phone has full size and opacity from its first frame, which lets
  // the ready scene take over from the waiting phone without a jump.
  const coming: [number, number][] = atOnce ? [] : [[from, 82]];
  const appearing: [number, number][] = atOnce ? [] : [[from, 0]];
  // The layer ends one frame after the last key, so that key is still reached. For the bell, 410,
  // 450, 462: opaque at 416, full size at 418, shrinking from 450, fading from 454, gone at 462.
  const life = {
    from,
    to: to + 1,
    at: [X, Y],
    scale: keys(...coming, [from + 8, 100], [leave, 100], [to, 82]),
    opacity: evenKeys(...appearing, [from + 6, 100], [leave + 4, 100], [to, 0]),
  };
  // Fields of the thing win over those of life. A thing with its own scale or opacity must
  // therefore bring its own leaving keys, as the disc does with 150 and 158.
  return [...things.map((thing) => ({ ...life, ...thing })), { name: `${name}: phone`, shapes: phone, ...life }];
}

const DOT = [group([ellipse(0, 0, 15), fill(accent)])];

/** Plays again and again, half a second long: a swell runs through three dots. */
const waiting: Layer[] = [
  ...[-1, 0, 1].map((place): Layer => {
    // The first and the fourth swell belong to the same dot, so frame 60 equals frame 45 and the
    // loop closes: left is large at 45 and 60, the middle at 50, right at 55.
    const swells = [0, 1, 2, 3].map((third): [number, number] => [45 + third * 5, third % 3 === place + 1 ? 118 : 74]);
    return { name: `dot ${place + 2}`, shapes: DOT, at: [X + place * 25, Y], scale: keys(...swells), from: 45, to: 61 };
  }),
  { name: 'waiting: phone', shapes: phone, at: [X, Y], from: 45, to: 61 },
];

/**
 * The dots start at the places they have while waiting, meet at 129 and end at 131 behind the
 * disc, which grows over them from 127.
 */
const ready = scene(
  'ready',
  [120, 150, 158],
  [
    {
      name: 'tick',
      shapes: [group([path('M-16 1-5 13 17-12'), drawn(keys([133, 0], [144, 100])), stroke(white, 7.5)])],
    },
    {
      name: 'disc',
      shapes: [group([ellipse(0, 0, 70), fill(green)])],
      scale: keys([127, 0], [135, 112], [140, 100], [150, 100], [158, 82]),
    },
    ...[-1, 0, 1].map((place): Layer => ({
      name: `dot ${place + 2}`,
      shapes: DOT,
      at: keys([120, [X + place * 25, Y]], [129, [X, Y]]),
      to: 131,
    })),
  ],
  true,
);

/**
 * The icon drops 5 too far and settles at 190. It fades out by 218, the frame at which the phone
 * starts to leave, so the fixed scale never shows against the shrinking phone.
 */
const appIcon = scene(
  'icon',
  [180, 218, 230],
  [
    {
      name: 'app icon',
      shapes: [
        group([box(3, -17, 7, 34, 3), fill(light)]),
        group([
          box(-10, -17, 7, 34, 3),
          box(-18, -10, 6, 20, 2.5),
          box(12, -10, 6, 20, 2.5),
          box(-23, -2.5, 46, 5, 2.5),
          fill(white),
        ]),
        group([box(-32, -32, 64, 64, 15), fill(dark)]),
      ],
      at: keys([180, [X, Y - 70]], [187, [X, Y + 5]], [190, [X, Y]], [210, [X, Y]], [222, [X, Y - 110]]),
      opacity: evenKeys([180, 0], [183, 100], [213, 100], [218, 0]),
      scale: 100,
    },
  ],
);

function portrait(sex: Sex): Shape {
  // Body outlines have y upwards from the floor, hence the negative scale. The two offsets make up
  // for the different heights: 208 - 1.32 * 153.6 and 200 - 1.32 * 147.4 both put the chin near y
  // 5.
  const onShoulders = { at: [0, sex === 'male' ? 208 : 200], scale: [132, -132] };
  const long = 'M-19-24C-21-52 21-52 19-24C19-6 21 6 24 18H-24C-21 6-19-6-19-24Z';
  return group([
    group([path(hairOutline(sex, 'front')), fill(dark)], onShoulders),
    group([path(headOutline(sex, 'front')), stroke(dark, 3), fill(white)], onShoulders),
    inked(path('M-8 4H8V20H-8Z'), white, 3.5),
    inked(path('M-34 44C-34 20-20 14 0 14C20 14 34 20 34 44Z'), accent, 3.5),
    ...(sex === 'female' ? [inked(path(long), dark, 3.5)] : []),
  ]);
}

/**
 * Four separate corners around 0, 0, so scaling from 128 to 100 draws them inwards. For the male
 * portrait they arrive at 281, and the flash follows from 283 to 292.
 */
const CORNERS = 'M-38-34V-46H-26M26-46H38V-34M38 46V58H26M-26 58H-38V46';

/** A portrait before the camera: the corners of the view close in on it, and the shutter flashes. */
const picture = (sex: Sex, [from, leave, to]: Stretch): Layer[] =>
  scene(
    `${sex} portrait`,
    [from, leave, to],
    [
      {
        name: 'flash',
        shapes: [group([box(-45, -76, 90, 154, 6), fill(white)])],
        opacity: evenKeys([from + 24, 0], [from + 26, 90], [from + 33, 0]),
      },
      {
        name: 'camera frame',
        shapes: [line(CORNERS, accent, 4.5)],
        scale: keys([from + 6, 128], [from + 22, 100], [leave, 100], [to, 82]),
        opacity: evenKeys([from + 6, 0], [from + 12, 100], [leave + 4, 100], [to, 0]),
      },
      {
        name: sex,
        shapes: [portrait(sex)],
        scale: keys([from + 4, 60], [from + 15, 100], [leave, 100], [to, 82]),
        opacity: evenKeys([from + 4, 0], [from + 9, 100], [leave + 4, 100], [to, 0]),
      },
    ],
  );

/**
 * The badge has a rim in the colour of the screen, which parts it from the bell. The bell swings
 * twice, from 414 and from 433, and hangs still at 449, just before the scene leaves.
 */
const bell = scene(
  'bell',
  [410, 450, 462],
  [
    {
      name: 'badge',
      shapes: [group([ellipse(20, -24, 20), stroke(tint, 4), fill(ember)])],
      scale: keys([422, 0], [429, 100], [450, 100], [462, 82]),
    },
    {
      name: 'bell',
      shapes: [
        inked(path('M-26 22C-18 12-20 4-20-6C-20-36 20-36 20-6C20 4 18 12 26 22Z'), accent, 4.5),
        inked(ellipse(0, 24, 17), white, 4.5),
      ],
      turn: keys(
        [414, 0],
        [418, 18],
        [422, -15],
        [426, 10],
        [430, -5],
        [433, 0],
        [437, 18],
        [441, -15],
        [445, 8],
        [449, 0],
      ),
    },
  ],
);

/**
 * The envelope is gone at 529, before the phone leaves at 535. As the last scene it ends the film:
 * its final key at 547 needs the film's length of 548.
 */
const envelope = scene(
  'envelope',
  [478, 535, 547],
  [
    {
      name: 'envelope',
      shapes: [line('M-33-21 0 7 33-21', dark, 4.5), inked(box(-35, -24, 70, 50, 7), white, 4.5)],
      at: keys([480, [X, Y + 80]], [494, [X, Y - 4]], [500, [X, Y]], [516, [X, Y]], [534, [X + 64, Y - 84]]),
      turn: keys([516, 0], [534, 22]),
      opacity: evenKeys([480, 0], [486, 100], [521, 100], [529, 0]),
      scale: 100,
    },
  ],
);

/** Played in parts while a new account is set up; between them nothing is to be seen. */
export const setup = (): string =>
  film({
    name: 'setup',
    size: [230, 244],
    frames: [0, 548],
    rate: 30,
    layers: [
      ...waiting,
      ...ready,
      ...appIcon,
      ...picture('male', [259, 310, 322]),
      ...picture('female', [322, 375, 387]),
      ...bell,
      ...envelope,
    ],
  });
