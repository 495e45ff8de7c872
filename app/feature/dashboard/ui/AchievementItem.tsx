import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { NumberLabel } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { toFigure } from '@/ui/format/numbers';
import { colors } from '@/ui/theme/colors';
import type { Achievement } from '../achievements';
import { achievementImages } from './achievementImages';

/** The more digits, the smaller they are. */
const sizeOf = (total: number) => (total < 100 ? 30 : total < 1000 ? 27 : 24);

function AchievementTotal({ type, total }: Pick<Achievement, 'type' | 'total'>) {
  if (!total) return null;
  if (type === 'habit') return <NumberLabel style={[styles.number, styles.streak]}>{toFigure(total)}</NumberLabel>;
  const color = colors.summary.number[type === 'firstDailyCardio' ? 'cardio' : 'workout'];
  return (
    <NumberLabel style={[styles.number, styles.total, { color, fontSize: sizeOf(total) }]}>
      {toFigure(total)}
    </NumberLabel>
  );
}

interface Props {
  item: Achievement;
  onPress: (item: Achievement) => void;
}

export function AchievementItem({ item, onPress }: Props) {
  const { title, description, icon, type, total } = item;
  return (
    <Touchable onPress={() => onPress(item)} style={styles.card}>
      <View style={styles.icon}>
        {icon && <Image source={achievementImages[icon]} resizeMode="contain" style={styles.image} />}
        <AchievementTotal type={type} total={total} />
      </View>
      <View style={styles.texts}>
        <Label fontWeight="bold" style={styles.title}>
          {title}
        </Label>
        <Label numberOfLines={3} style={styles.description}>
          {description}
        </Label>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginBottom: 8,
    padding: 12,
    borderRadius: 10,
    backgroundColor: colors.dashboardBg,
    overflow: 'hidden',
  },
  icon: { width: 56, height: 56, marginRight: 11 },
  image: { width: 56, height: 56 },
  number: { position: 'absolute', left: 0, right: 0, textAlign: 'center' },
  total: { bottom: -4 },
  streak: { bottom: 4, fontSize: 23, color: colors.summary.number.habit },
  texts: { flex: 1 },
  title: { fontSize: 17, lineHeight: 28, color: colors.dark },
  description: { fontSize: 17, lineHeight: 22, color: colors.dark },
});
