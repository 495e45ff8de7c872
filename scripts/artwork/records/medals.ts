/*
 * Describes the achievement medals, white shapes on coloured discs of 56 points. Small builders
 * add to a shape its ground and the markup drawn over it; two of them start from the plain medal,
 * then shrink and lift the shape to make room for a count or a plate.
 */
import type { Color, Group, Look, Source } from '../model';

/**
 * The group sets what the medals share, such as size and style, so a medal holds only what
 * differs.
 */
type Medal = Look & { source: Source };

/** A white shape on the colour in which a summary of its kind opens. */
const medal = (source: Source, ground: Color): Medal => ({ source, ground, over: RIM });

/**
 * The coordinates assume a side of 56: the centre is 28, and the ring ends at 25.75, inside the
 * disc's radius of 28. The builder above may name this constant before its declaration because it
 * is first called further down, when the medals are listed.
 */
const RIM = '<circle cx="28" cy="28" r="25" fill="none" stroke="#FFFFFF" stroke-opacity="0.35" stroke-width="1.5"/>';

/** How many times a weight was lifted stands below the barbell. */
const times = (count: number): Medal => ({
  ...medal('barbell.fill', 'lightBlue'),
  transform: 'translate(9.5 -1) scale(0.66)',
  over:
    `${RIM}<text x="28" y="45" text-anchor="middle" font-family="Barlow Condensed" font-weight="700" font-size="24" ` +
    `fill="#FFFFFF">${count}</text>`,
});

/** The app writes a number on the plate. */
const withPlate = (source: Source, ground: Color, plateTop: number): Medal => ({
  ...medal(source, ground),
  transform: 'translate(11.8 -2.6) scale(0.58)',
  over: `${RIM}<path d="M-1 ${plateTop}h58V46a10 10 0 0 1-10 10H9a10 10 0 0 1-10-10Z" fill="#FFFFFF"/>`,
});

/** What a client has achieved. */
export const medals: Group = {
  folder: 'app/feature/dashboard/ui/images/achievements',
  size: 56,
  style: 'disc',
  color: 'white',
  share: 0.6,
  files: {
    achievements_heaviest_rm: medal('barbell.fill', 'lightBlue'),
    achievements_heaviest_1_rm: times(1),
    achievements_heaviest_3_rm: times(3),
    achievements_heaviest_5_rm: times(5),
    achievements_heaviest_10_rm: times(10),
    achievements_heaviest_weight: medal('draw:gym/fullKettlebell', 'lightBlue'),
    achievements_max_total_volume: medal('stack.fill', 'lightBlue'),
    achievements_max_reps: medal('repeat.bold', 'lightBlue'),
    achievements_longest_time: medal('hourglass-medium.fill', 'lightBlue'),
    achievements_fastest_time: medal('timer.fill', 'lightBlue'),
    achievements_personal_best: medal('trophy.fill', 'lightBlue'),
    achievements_fastest_run: medal('lightning.fill', 'green'),
    achievements_longest_run: medal('path.bold', 'green'),
    achievements_goal_hit: medal('target.bold', 'gray'),
    achievements_goal_weight: medal('scales.fill', 'pink1'),
    achievements_first_workout: withPlate('barbell.fill', 'lightBlue', 30.5),
    achievements_first_activity: withPlate('heartbeat.fill', 'green', 30.5),
    achievements_habits_streaks: withPlate('flame.fill', 'orange1', 27.5),
  },
};
