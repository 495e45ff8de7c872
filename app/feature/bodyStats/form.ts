import type { FormDescription } from '@/ui/components/form/form';
import { isLessThanThousand, max, min, moreThan } from '@/ui/format/validators';
import { GIRTH_NAMES, GIRTHS, type WorkingMeasures } from './model';

/** What is typed, in the order in which the return key leads through it. */
export const MEASURE_TITLES = { bodyWeight: 'Body Weight', bodyFatPercent: 'Fat %', ...GIRTHS };
export type TypedMeasure = keyof typeof MEASURE_TITLES;
export const ORDER = Object.keys(MEASURE_TITLES) as TypedMeasure[];
/** Which sites stand on which side of the body. */
export const [LEFT, RIGHT]: [TypedMeasure[], TypedMeasure[]] = [GIRTH_NAMES.slice(0, 9), GIRTH_NAMES.slice(9)];

export type MeasureField = TypedMeasure | 'caliperBF';

const PERCENT = [min(0), max(100)];

/** The form's fields; the rest of the measures rides along. The unit may change while somebody types. */
export function describeMeasures(
  measures: WorkingMeasures,
  weightUnit: () => string,
): Record<MeasureField, FormDescription<MeasureField>[MeasureField]> {
  const girths = GIRTH_NAMES.map((name) => [name, [measures[name], [isLessThanThousand]]]);
  return {
    ...(Object.fromEntries(girths) as FormDescription<keyof typeof GIRTHS>),
    bodyWeight: [measures.bodyWeight, [moreThan(0), (weight) => max(weightUnit() === 'kg' ? 450 : 999)(weight)]],
    bodyFatPercent: [measures.bodyFatPercent, PERCENT],
    caliperBF: [measures.caliperBF, PERCENT],
  };
}

export const hasChanged = (measures: WorkingMeasures, stored: WorkingMeasures): boolean =>
  Object.entries(measures).some(([name, value]) => value !== stored[name as keyof WorkingMeasures]);
