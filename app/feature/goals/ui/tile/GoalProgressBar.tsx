import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import type { GoalProgressSegment } from '../../tileData';

/** How near a goal is, or how a day's calories are to be split. */
export function GoalProgressBar({ data }: { data: GoalProgressSegment[] }) {
  const { barColor } = useTheme().progressBar;
  const captions = data.filter(({ progressValue, label }) => progressValue ?? label);
  return (
    <View>
      <View style={styles.bar}>
        {data.map(({ progress, color = barColor }, index) => (
          <View key={index} style={{ width: `${progress ?? 0}%`, backgroundColor: color }} />
        ))}
      </View>
      {captions.length > 0 && (
        <View style={styles.captions}>
          {captions.map(({ progress, progressValue, label }) => (
            <View key={label} style={styles.caption}>
              {progressValue !== undefined && (
                <Label style={styles.value}>{`${progress ?? 0}% ${progressValue}`}</Label>
              )}
              {label !== undefined && <Label style={styles.label}>{label}</Label>}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 10, flexDirection: 'row', borderRadius: 5, overflow: 'hidden', backgroundColor: colors.lightGray },
  captions: { flexDirection: 'row', marginTop: 6 },
  caption: { width: '33.33%', alignItems: 'center' },
  value: { fontSize: 11, lineHeight: 14, textAlign: 'center', color: colors.dark },
  label: { fontSize: 11, lineHeight: 14, textAlign: 'center', color: colors.gray },
});
