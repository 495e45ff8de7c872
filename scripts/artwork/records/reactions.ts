import type { Group, Look, Source } from '../model';

/** In pixels; shown at 36 points. */
const SIDE = 96;

interface Pose {
  /** Degrees. */
  turn?: number;
  scale?: number;
  /** Share of the side; up is negative. */
  y?: number;
  over?: string;
}

/** `part` runs from 0 to 1 and meets its own beginning, for the pictures play in a loop. */
type Motion = (part: number) => Pose;

const wave = (part: number, times: number): number => Math.sin(part * times * 2 * Math.PI);
/** 0 at rest, 1 at the top of each hop. */
const hop = (part: number, times: number): number => Math.abs(Math.sin(part * times * Math.PI));

const CONFETTI_COLORS = ['#007090', '#BD430A', '#FFC73D', '#B93A70'];

/** Dots that fall all over the picture, each at its own place and time. */
function fallingDots(part: number): string {
  return Array.from({ length: 12 }, (_, index) => {
    const fall = (part + index * 0.382) % 1;
    const x = SIDE * (0.08 + 0.84 * ((index * 0.618) % 1)) + 4 * wave(part, 2 + (index % 3));
    const color = CONFETTI_COLORS[index % CONFETTI_COLORS.length];
    return `<circle cx="${x.toFixed(1)}" cy="${(SIDE * (1.1 * fall - 0.05)).toFixed(1)}" r="3.5" fill="${color}"/>`;
  }).join('');
}

const REACTIONS: Record<string, { source: Source; frames: number; motion: Motion }> = {
  cheer: {
    source: 'emoji:clapping-hands',
    frames: 36,
    motion: (part) => ({ turn: 5 * wave(part, 2), scale: 1.08 - 0.2 * hop(part, 4) }),
  },
  highFive: {
    source: 'emoji:raised-hand',
    frames: 38,
    motion: (part) => ({ turn: -18 * hop(part, 1), scale: 0.9 + 0.2 * hop(part + 0.5, 1) }),
  },
  confetti: {
    source: 'emoji:party-popper',
    frames: 71,
    motion: (part) => ({ turn: 4 * wave(part, 3), scale: 0.92 + 0.08 * hop(part, 3), over: fallingDots(part) }),
  },
  taunt: {
    source: 'emoji:winking-face-with-tongue',
    frames: 71,
    motion: (part) => ({ turn: 14 * wave(part, 2), y: -0.06 * hop(part, 4) }),
  },
  thumbUp: {
    source: 'emoji:thumbs-up',
    frames: 40,
    motion: (part) => ({ turn: -12 * hop(part, 1), y: 0.04 - 0.1 * hop(part, 2) }),
  },
  thumbDown: {
    source: 'emoji:thumbs-down',
    frames: 55,
    motion: (part) => ({ turn: 12 * hop(part, 1), y: -0.04 + 0.1 * hop(part, 2) }),
  },
};

function frame(source: Source, { turn = 0, scale = 1, y = 0, over = '' }: Pose): Look & { source: Source } {
  const middle = SIDE / 2;
  const [top, degrees, size] = [middle + y * SIDE, turn, scale].map((value) => value.toFixed(2));
  const transform = `translate(${middle} ${top}) rotate(${degrees}) scale(${size}) translate(${-middle} ${-middle})`;
  return { source, transform, over };
}

/** The moving reactions, played at 24 frames a second. */
export const reactions: Group = {
  folder: 'app/feature/messenger/ui/images/reactionFrames',
  format: 'onePng',
  size: SIDE,
  share: 0.78,
  files: Object.fromEntries(
    Object.entries(REACTIONS).flatMap(([name, { source, frames, motion }]) =>
      Array.from({ length: frames }, (_, index) => [
        `${name}_${String(index).padStart(2, '0')}`,
        frame(source, motion(index / frames)),
      ]),
    ),
  ),
};
