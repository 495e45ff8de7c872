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

/** 0 none, 1 distance, 2 time, 10 own text, 20 distance and heart rate, 30 time and heart rate. */
export type CardioTargetType = 0 | 1 | 2 | 10 | 20 | 30;

/** What a trainer wants of a session. */
export interface CardioTargetDetail {
  type: CardioTargetType;
  /** In the unit beside it. */
  distance?: number | string | null;
  distanceUnit?: string;
  /** Seconds. */
  time?: number;
  text?: string;
  /** Of the heart rate, 1 to 5. */
  zone?: number;
}
