import { CARDIO } from './data/exercises';
import type { Body } from './fields';

/** The units that a request speaks: those of its "Units" header, or of its own fields. The service keeps kg, km and cm. */
export interface Units {
  unitWeight: string;
  unitDistance: string;
  unitBodystats: string;
}

const METRIC: Units = { unitWeight: 'kg', unitDistance: 'km', unitBodystats: 'cm' };

export function readUnits(header: string | undefined, body: Body): Units {
  const units: Record<string, unknown> = { ...METRIC };
  let sent: Body = {};
  try {
    sent = Object(JSON.parse(header ?? '{}')) as Body;
  } catch {
    // A header that is no JSON counts as none.
  }
  for (const name of Object.keys(METRIC))
    for (const source of [sent, body]) if (typeof source[name] === 'string') units[name] = source[name];
  return units as unknown as Units;
}

const FACTORS: Record<string, number> = {
  lbs: 2.2046226,
  miles: 1 / 1.61,
  mi: 1 / 1.61,
  inches: 1 / 2.54,
  in: 1 / 2.54,
};
/** What somebody reads in one unit and saves as it is may differ by so much from what is kept. */
const BLUR = 0.005 + 1e-9;

/**
 * A kept value in the given unit. What was entered in that unit comes back as it was; else the shortest of the figures that
 * it may stand for, so that 101 lbs are still 101 lbs when somebody has saved them as 45.81 kg.
 */
export function toUnit(value: number, unit: string): number {
  const factor = FACTORS[unit] ?? 1;
  const exact = value * factor;
  const [whole = 0, short = 0, full = 0] = [1, 10, 100].map((parts) => Math.round(exact * parts) / parts);
  if (Math.abs(full - exact) < 1e-9) return full;
  return [whole, short].find((figure) => Math.abs(figure - exact) <= BLUR * factor) ?? full;
}
/** Rowers count whole metres, which two decimals of a kilometre or a mile do not tell. */
const toUnitExactly = (value: number, unit: string) => Math.round(value * (FACTORS[unit] ?? 1) * 1e6) / 1e6;
/** `toUnit` for the figures of an exercise. */
export const toUnitFor = (exerciseID: unknown) => (exerciseID === CARDIO.rowing ? toUnitExactly : toUnit);
/** A value in the given unit as it is kept. */
export const fromUnit = (value: number, unit: string) => value / (FACTORS[unit] ?? 1);
