import { colors } from '@/ui/theme/colors';
import { drawn, ellipse, evenKeys, fill, film, group, keys, path, popIn, stroke, type Layer } from './lottie';

const TEETH = 8;

/** A wheel around its middle, each tooth from four corners. */
function gearOutline(): string {
  const half = Math.PI / TEETH;
  const corners = Array.from({ length: TEETH }, (_, tooth) =>
    [
      [25, -0.62],
      [33, -0.4],
      [33, 0.4],
      [25, 0.62],
    ].map(([radius = 0, share = 0]) => {
      const angle = tooth * 2 * half + share * half;
      return `${(radius * Math.cos(angle)).toFixed(2)} ${(radius * Math.sin(angle)).toFixed(2)}`;
    }),
  );
  return `M${corners.flat().join('L')}Z`;
}

const gear = (name: string, at: number, scale: number, from: number, to: number): Layer => ({
  name,
  at: [at, at],
  scale,
  turn: evenKeys([0, from], [152, to]),
  hole: 11,
  shapes: [path(gearOutline()), fill(colors.inputBorder)],
  from: 0,
  to: 153,
});

/** Two wheels that turn into each other, for as long as something is being made. Seen on light and on dark grounds. */
export const gears = (): string =>
  film({
    name: 'processing',
    size: [120, 120],
    frames: [2, 152],
    layers: [gear('small', 37, 70, 22.5, -337.5), gear('large', 75, 100, 0, 360)],
  });

/** A disc springs in and a tick draws itself on it. */
export const done = (): string =>
  film({
    name: 'completed',
    size: [120, 120],
    frames: [0, 60],
    layers: [
      {
        name: 'tick',
        at: [60, 60],
        shapes: [group([path('M-20 1-6 15 21-13'), drawn(keys([14, 0], [34, 100])), stroke(colors.white, 8)])],
      },
      { name: 'disc', at: [60, 60], scale: popIn(0), shapes: [group([ellipse(0, 0, 92), fill(colors.green)])] },
    ],
  });
