import { toOtherUnit, type UnitsChange } from '@/core/units';
import { toShortText } from '@/ui/format/numbers';

type Unit = 'unitWeight' | 'unitDistance' | 'unitBodystats';
/** By the name of a figure. Those without one are the same in all units. */
export type UnitNames = Readonly<Record<string, Unit>>;

/** Of what is done in a workout or a cardio session. */
const RESULTS: UnitNames = { weight: 'unitWeight', distance: 'unitDistance', speed: 'unitDistance' };

/** What was entered in the former units, as it reads in those of now. A text stays a text. */
export function convertMeasures<Stats extends object>(stats: Stats, { old, now }: UnitsChange, names = RESULTS): Stats {
  const converted = Object.entries(names).flatMap(([name, unit]) => {
    const value = (stats as Record<string, unknown>)[name];
    if (!Number(value) || old[unit] === now[unit]) return [];
    const text = toShortText(toOtherUnit(Number(value), old[unit], now[unit]));
    return [[name, typeof value === 'string' ? text : Number(text)]];
  });
  return { ...stats, ...(Object.fromEntries(converted) as Partial<Stats>) };
}
