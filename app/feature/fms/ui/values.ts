import type { FmsTestResult } from '../model';
import type { FmsInput } from '../testTable';

export const passText = (value: unknown) => (Number(value) === 1 ? '+' : '-');

/** Empty while there is none. */
export function valueText(value: FmsTestResult['leftScore'], input: FmsInput | undefined): string {
  if (value === undefined || value === null || value === '') return '';
  return input === 'pass' ? passText(value) : String(value);
}
