import { View } from 'react-native';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { habit } from '@/ui/texts/goals';
import { displayNutritionValue, portionListByType } from '../../display';
import { getNutritionSettings, type PortionKind } from '../../library';
import type { NutritionPortion } from '../../model';
import { OptionDivider, TitledOptionRow } from './TitledOptionRow';

const texts = habit.nutrtionPortionGuides;
const ROWS = [
  { kind: 'carbs', title: texts.carbs, flag: 'showCarbs' },
  { kind: 'protein', title: texts.protein, flag: 'showProtein' },
  { kind: 'fat', title: texts.fat, flag: 'showFats' },
  { kind: 'veggies', title: texts.veggies, flag: 'showVeggies' },
] as const;

interface Props {
  type: string;
  portions: NutritionPortion;
  onChange: (kind: PortionKind, count: number) => void;
}

/** How much to eat of each food group that the habit covers. */
export function PortionRows({ type, portions, onChange }: Props) {
  const settings = getNutritionSettings(type);
  return ROWS.filter(({ flag }) => settings[flag]).map(({ kind, title }) => {
    const count = portions[kind] ?? 0;
    return (
      <View key={kind}>
        <PickerModal
          data={portionListByType(kind)}
          defaultValue={count}
          touchable={false}
          onSave={(value) => onChange(kind, value)}
        >
          <TitledOptionRow title={title} value={displayNutritionValue(kind, count)} />
        </PickerModal>
        <OptionDivider />
      </View>
    );
  });
}
