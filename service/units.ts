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
const round = (value: number) => Math.round(value * 100) / 100;

/** A kept value in the given unit. */
export const toUnit = (value: number, unit: string) => round(value * (FACTORS[unit] ?? 1));
/** A value in the given unit as it is kept. */
export const fromUnit = (value: number, unit: string) => value / (FACTORS[unit] ?? 1);
