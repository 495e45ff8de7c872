export const SelectMode = { Single: 'single', Multiple: 'multiple' } as const;

interface Options {
  mode?: (typeof SelectMode)[keyof typeof SelectMode];
  /** The last one stays. */
  selectAtLeastOne?: boolean;
}

/** The chosen days after a tap on one of them: those that are added stand last. */
export function toggleDay<Day>(chosen: readonly Day[], day: Day, { mode, selectAtLeastOne }: Options = {}): Day[] {
  if (!chosen.includes(day)) return mode === SelectMode.Single ? [day] : [...chosen, day];
  return selectAtLeastOne && chosen.length === 1 ? [...chosen] : chosen.filter((other) => other !== day);
}
