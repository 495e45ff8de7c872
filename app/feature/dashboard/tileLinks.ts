import type { Action } from '@/base/effects/epic';
import { openBodystatsGraphByType, openFmsGraphByType } from '@/feature/graphs/actions';
import { openHealthDataGraph } from '@/feature/healthData/actions';
import { TYPE } from '@/feature/healthData/model';
import { openNutritionGraphScreen } from '@/feature/nutrition/actions';
import { openGallery } from '@/feature/photos/actions';
import type { TileKind, TileRecord } from './model';

interface TileLink {
  /** On the tile, where there is less room than in the editor. */
  title: string;
  /** Opens all that a touched tile sums up. */
  open: (tile: Pick<TileRecord, 'type'>) => Action;
}

export const tileLinks: Record<TileKind, TileLink> = {
  steps: { title: 'Steps', open: () => openHealthDataGraph(TYPE.step) },
  sleep: { title: 'Sleep', open: () => openHealthDataGraph(TYPE.sleep) },
  bodyWeight: { title: 'Body Weight', open: () => openBodystatsGraphByType('bodyweight') },
  bodyFat: { title: 'Body Fat', open: () => openBodystatsGraphByType('bodyfatpercent') },
  progressPhoto: { title: 'Photos', open: () => openGallery() },
  caloricIntake: { title: 'Caloric Intake', open: () => openNutritionGraphScreen() },
  restingHeartRate: { title: 'Resting HR', open: () => openHealthDataGraph(TYPE.restingHeartRate) },
  bloodPressure: { title: 'Blood Pressure', open: () => openHealthDataGraph(TYPE.bloodPressure) },
  fmsScore: {
    title: 'FMS Score',
    open: ({ type }) => openFmsGraphByType('totalscore', type === 'modified' ? type : 'full'),
  },
  leanBodyMass: { title: 'Lean Mass', open: () => openBodystatsGraphByType('leanbodymass') },
};
