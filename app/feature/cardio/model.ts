/** The built-in cardio exercises, by their id in the library. */
export const CardioTypes = {
  running: 137,
  walking: 136,
  elliptical: 132,
  cycling: 243,
  rowing: 135,
  general: 327,
  stair: 134,
} as const;

const SYSTEM_IDS: readonly number[] = Object.values(CardioTypes);
export const isSystemCardio = (id: number | null | undefined) => typeof id === 'number' && SYSTEM_IDS.includes(id);
