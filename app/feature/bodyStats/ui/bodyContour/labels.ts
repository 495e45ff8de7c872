import type { TypedMeasure } from '../../form';

type Side = 'left' | 'right';
interface SiteLabel {
  title: string;
  key: Exclude<TypedMeasure, 'bodyWeight' | 'bodyFatPercent'>;
  /** At which edge of the drawing it stands. Its text runs towards the body. */
  edge: Side;
  top: number;
}

export const LABEL_WIDTH = 85;

export const maleBodystatsData: readonly SiteLabel[] = [
  { title: 'Chest', key: 'chest', edge: 'left', top: 50 },
  { title: 'Shoulders', key: 'shoulders', edge: 'left', top: 5 },
  { title: 'R Bicep', key: 'rightBicep', edge: 'right', top: 95 },
  { title: 'L Bicep', key: 'leftBicep', edge: 'left', top: 100 },
  { title: 'R Forearm', key: 'rightForearm', edge: 'right', top: 145 },
  { title: 'L Forearm', key: 'leftForearm', edge: 'left', top: 155 },
  { title: 'R Thigh', key: 'rightThigh', edge: 'right', top: 250 },
  { title: 'L Thigh', key: 'leftThigh', edge: 'left', top: 248 },
  { title: 'R Calf', key: 'rightCalf', edge: 'right', top: 313 },
  { title: 'L Calf', key: 'leftCalf', edge: 'left', top: 314 },
  { title: 'Waist', key: 'waist', edge: 'left', top: 205 },
  { title: 'Hips', key: 'hips', edge: 'right', top: 205 },
  { title: 'Neck', key: 'neck', edge: 'right', top: 5 },
];
export const femaleBodystatsData: readonly SiteLabel[] = maleBodystatsData.map((label) => ({
  ...label,
  top: label.top + 15,
}));
