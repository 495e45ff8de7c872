import { toOtherUnit, type UserUnits } from '@/core/units';
import { toShortText } from '@/ui/format/numbers';

const UNITS = { weight: 'unitWeight', distance: 'unitDistance', speed: 'unitDistance' } as const;
type Units = Pick<UserUnits, 'unitWeight' | 'unitDistance'>;
type Measures = Partial<Record<keyof typeof UNITS, number | string | null>>;

/** What was entered in the former units, as it reads in those of now. A text stays a text. */
export function convertMeasures<Stats extends Measures>(stats: Stats, old: Units, now: Units): Stats {
  const converted: Measures = {};
  for (const name of ['weight', 'distance', 'speed'] as const) {
    const unit = UNITS[name];
    const value = stats[name];
    if (!Number(value) || old[unit] === now[unit]) continue;
    const text = toShortText(toOtherUnit(Number(value), old[unit], now[unit]));
    converted[name] = typeof value === 'string' ? text : Number(text);
  }
  return { ...stats, ...converted };
}
