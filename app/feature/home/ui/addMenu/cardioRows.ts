import { colors } from '@/ui/theme/colors';
import { CardioTypes } from '@/feature/cardio/model';
import type { MenuRow } from '@/feature/trainingPlans/menuRows';
import { cardioSubMenuImages } from './menuImages';

const row = (kind: keyof typeof CardioTypes, title: string): MenuRow => ({
  id: CardioTypes[kind],
  title,
  icon: cardioSubMenuImages[kind],
  imageWithBorder: true,
  circleColor: colors.green3,
});

export const cardioRows: MenuRow[] = [
  row('running', 'Run'),
  row('walking', 'Walk'),
  row('cycling', 'Cycle'),
  row('rowing', 'Rower'),
  row('elliptical', 'Elliptical'),
  row('stair', 'Stairclimber'),
  row('general', 'General'),
];
