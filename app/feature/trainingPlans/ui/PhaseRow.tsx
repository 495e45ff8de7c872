import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { Touchable } from '@/ui/components/Touchable';
import { trainingPlanImages } from '@/ui/media/trainingPlanImages';
import { colors } from '@/ui/theme/colors';
import { getDurationText } from '../display';
import { isTimeOff, type TrainingPlan } from '../model';

/** Phases that are over have none. */
const BADGES = { Current: colors.orange1, Next: colors.lightBlue, Previous: undefined };

interface Props {
  plan: TrainingPlan;
  isSelected: boolean;
  onPress: () => void;
  onMenu?: (() => void) | undefined;
}

export function PhaseRow({ plan, isSelected, onPress, onMenu }: Props) {
  const { name, order } = plan;
  const isFree = isTimeOff(plan);
  const badge = isFree ? undefined : BADGES[order];
  return (
    <View style={styles.row}>
      <View style={styles.main}>
        <ListTouchable disabled={isFree} aria-current={isSelected} onPress={onPress}>
          <ListItem size="dynamic">
            <View style={styles.texts}>
              {badge !== undefined && (
                <View style={[styles.badge, { backgroundColor: badge }]}>
                  <Label style={styles.badgeText}>{order}</Label>
                </View>
              )}
              <Label numberOfLines={2} fontWeight="medium" style={[styles.name, isFree && styles.free]}>
                {name}
              </Label>
              <Label style={styles.days}>{getDurationText(plan)}</Label>
            </View>
          </ListItem>
        </ListTouchable>
      </View>
      {onMenu && (
        <Touchable accessibilityLabel={`Options of ${name}`} onPress={onMenu} style={styles.menu}>
          <Image source={trainingPlanImages.more} tintColor={colors.gray} style={styles.icon} />
        </Touchable>
      )}
      {isSelected && <View style={styles.mark} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  main: { flex: 1 },
  texts: {
    minHeight: 64,
    justifyContent: 'center',
    alignItems: 'flex-start',
    gap: 2,
    paddingVertical: 12,
  },
  badge: { marginBottom: 2, paddingHorizontal: 8, borderRadius: 9 },
  badgeText: { fontSize: 11, lineHeight: 18, color: colors.white },
  name: { fontSize: 17, lineHeight: 22, color: colors.dark },
  free: { color: colors.gray },
  days: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  menu: { width: 48, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  mark: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 4, backgroundColor: colors.lightBlue },
});
