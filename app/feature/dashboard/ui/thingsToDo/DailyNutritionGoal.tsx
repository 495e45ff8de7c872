import { Image, StyleSheet, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { lazyView } from '@/ui/components/lazyView';
import { Touchable } from '@/ui/components/Touchable';
import { toFigure } from '@/ui/format/numbers';
import { bodyStatsIcons, nutritionIcons } from '@/ui/media/statusIcons';
import { colors } from '@/ui/theme/colors';
import { hexToRGBA } from '@/ui/theme/colorUtils';
import { useTheme } from '@/ui/theme/theme';
import type { DailyNutritionGoalRecord, MacroGoal } from '@/feature/nutrition/model';

const images = {
  hit: require('../images/goal-day.png') as ImageSourcePropType,
  nutrition: require('../images/target-icon-copy-8.png') as ImageSourcePropType,
};

const ProgressRing = lazyView(() => import('@/ui/components/progress/ProgressRing'));

const WIDE_WINDOW = 768;
const RING = 52;

function describeGoal(goal: number, unit: string, progress: number, type: MacroGoal['type']): string {
  const isOver = type === 'over';
  // The figure is right only up to twice the goal.
  const part = isOver && progress >= 1 ? '100 % or more' : `${Math.round(progress * 100)} %`;
  return `${part} ${isOver ? 'above' : 'of'} ${toFigure(Math.round(goal))} ${unit}`;
}

function NutritionGoal({ title, unit, macro }: { title: string; unit: string; macro: MacroGoal | null }) {
  const { barColor, backgroundColor } = useTheme().progressBar;
  const { goal, progress = 0, type = 'below' } = macro ?? {};
  const ring = {
    below: { color: barColor, trackColor: backgroundColor },
    match: { color: colors.green3, trackColor: backgroundColor },
    // The goal is full already: what is above it begins a second round.
    over: { color: colors.orange1, trackColor: hexToRGBA(colors.orange1, 0.3) },
  }[type];
  return (
    <View style={styles.macro}>
      <View style={styles.macroTitle}>
        {type === 'match' && <Image source={images.hit} style={styles.hit} />}
        <Label style={styles.macroName}>{title}</Label>
      </View>
      <View
        role="img"
        aria-label={goal === undefined ? '' : describeGoal(goal, unit, progress, type)}
        style={styles.ring}
      >
        <ProgressRing progress={progress} size={RING} thickness={5} {...ring} />
        {goal !== undefined && (
          <View style={styles.figure}>
            <Label fontWeight="bold" style={styles.figureText}>
              {toFigure(Math.round(goal))}
            </Label>
            <Label style={styles.figureText}>{unit}</Label>
          </View>
        )}
      </View>
    </View>
  );
}

interface Props {
  data: DailyNutritionGoalRecord;
  onPress: () => void;
}

/** How much of the day's food goal is reached. */
export function DailyNutritionGoal({ data, onPress }: Props) {
  const { width } = useWindowDimensions();
  const { hitDailyGoal, calories, protein, carbs, fat } = data;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Image source={hitDailyGoal ? bodyStatsIcons.trackedIcon : nutritionIcons.icon} style={styles.icon} />
      <View style={styles.body}>
        <Label style={styles.title}>
          {hitDailyGoal ? 'You hit your daily nutrition goal!' : 'Hit your daily nutrition goal'}
        </Label>
        <View style={styles.macros}>
          <NutritionGoal title="Calories" unit="cal" macro={calories} />
          <NutritionGoal title="Protein" unit="g" macro={protein} />
          <NutritionGoal title="Carbs" unit="g" macro={carbs} />
          <NutritionGoal title="Fat" unit="g" macro={fat} />
        </View>
      </View>
      {width > WIDE_WINDOW && <Icon source={images.nutrition} color={colors.grayAluminium} style={styles.mark} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingBottom: 16 },
  icon: { width: 24, height: 24, marginRight: 12 },
  body: { flex: 1 },
  title: { marginBottom: 12, fontSize: 17, lineHeight: 22, color: colors.black },
  macros: { maxWidth: 320, flexDirection: 'row', justifyContent: 'space-between' },
  macro: { minWidth: 60, alignItems: 'center' },
  macroTitle: { flexDirection: 'row', alignItems: 'center', marginBottom: 6 },
  hit: { width: 16, height: 16, marginRight: 4 },
  macroName: { fontSize: 12, lineHeight: 16, color: colors.gray },
  ring: { width: RING, height: RING },
  figure: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  figureText: { fontSize: 11, lineHeight: 13, color: colors.dark2 },
  mark: { width: 24, height: 24, marginTop: 10 },
});
