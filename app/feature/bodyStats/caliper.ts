import { isNotEmpty, max, min } from '@/ui/format/validators';
import type { Skinfold } from './model';

/** Body fat from skinfolds: first the density of the body, then the share of fat in it. */

export const THREE_SITES = '3';
export const SEVEN_SITES = '7';
export type CaliperMode = typeof THREE_SITES | typeof SEVEN_SITES;

/** In the order in which they are entered. */
export const SKINFOLD_TITLES: Record<Skinfold, string> = {
  caliperChest: 'Chest',
  caliperTriceps: 'Tricep',
  caliperSubscapular: 'Subscapular',
  caliperAxilla: 'Axilla',
  caliperSuprailiac: 'Suprailiac',
  caliperAbdomen: 'Abdomen',
  caliperThigh: 'Thigh',
};
const ALL = Object.keys(SKINFOLD_TITLES) as Skinfold[];

/** In millimetres. */
export const skinfoldRules = [isNotEmpty, min(1), max(80)];

interface Equation {
  density: number;
  skinfold: number;
  skinfoldDouble: number;
  age: number;
}
type BySex<Value> = Record<'male' | 'female', Value>;

const SEVEN: BySex<Equation> = {
  male: { density: 1.112, skinfold: 0.00043499, skinfoldDouble: 0.00000055, age: 0.00028826 },
  female: { density: 1.097, skinfold: 0.00046971, skinfoldDouble: 0.00000056, age: 0.00012828 },
};
const THREE: BySex<Equation> = {
  male: { density: 1.10938, skinfold: 0.0008267, skinfoldDouble: 0.0000016, age: 0.0002574 },
  female: { density: 1.0994921, skinfold: 0.0009929, skinfoldDouble: 0.0000023, age: 0.0001392 },
};
const THREE_FOLDS: BySex<Skinfold[]> = {
  male: ['caliperChest', 'caliperAbdomen', 'caliperThigh'],
  female: ['caliperTriceps', 'caliperSuprailiac', 'caliperThigh'],
};

const keyOf = (sex: string | null) => (sex === 'male' ? 'male' : 'female');

/** Those that count, in the order in which they are entered. */
export const skinfoldsOf = (mode: CaliperMode, sex: string | null): Skinfold[] =>
  mode === SEVEN_SITES ? ALL : THREE_FOLDS[keyOf(sex)];

type Skinfolds = Partial<Record<Skinfold, string>>;

const calculate =
  (equations: BySex<Equation>, mode: CaliperMode) => (sex: string | null, age: number, folds: Skinfolds) => {
    const { density, skinfold, skinfoldDouble, age: ageing } = equations[keyOf(sex)];
    const sum = skinfoldsOf(mode, sex).reduce((total, name) => total + Number(folds[name] ?? 0), 0);
    const bodyDensity = density - skinfold * sum + skinfoldDouble * sum ** 2 - ageing * age;
    return (495 / bodyDensity - 450).toFixed(2);
  };
export const calculateBF7Site = calculate(SEVEN, SEVEN_SITES);
export const calculateBF3Site = calculate(THREE, THREE_SITES);
