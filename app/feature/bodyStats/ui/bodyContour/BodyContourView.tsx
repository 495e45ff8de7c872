import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { FemaleBodyOutline, MaleBodyOutline } from './BodyOutline';
import { femaleBodystatsData, LABEL_WIDTH, maleBodystatsData } from './labels';

interface Props {
  /** As they are shown, by site. */
  bodyMeasures: Partial<Record<string, string>>;
  sex: string | null;
  unit: string;
  /** Gets the site's name in small letters. */
  handlePress?: (site: string) => void;
}

/** A body with its girths around it, each where it was measured. */
export function BodyContourView({ bodyMeasures, sex, unit, handlePress }: Props) {
  const isFemale = sex === 'female';
  return (
    <View>
      {isFemale ? <FemaleBodyOutline /> : <MaleBodyOutline />}
      {(isFemale ? femaleBodystatsData : maleBodystatsData).map(({ title, key, edge, top }) => {
        const measure = bodyMeasures[key];
        const value = measure ? `${measure} ${unit}` : '';
        return (
          <Touchable
            key={key}
            accessibilityLabel={`${title} ${value}`.trim()}
            disabled={!handlePress}
            onPress={() => handlePress?.(key.toLowerCase())}
            style={[styles.label, { top, [edge]: 0 }]}
          >
            <Label style={[styles.title, edge === 'left' && styles.towardsRight]}>{title}</Label>
            {value !== '' && (
              <Label numberOfLines={1} style={[styles.value, edge === 'left' && styles.towardsRight]}>
                {value}
              </Label>
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { position: 'absolute', width: LABEL_WIDTH, minHeight: 44 },
  title: { fontSize: 14, lineHeight: 18, color: colors.grayAluminium },
  value: { fontSize: 16, lineHeight: 20, color: colors.dark },
  towardsRight: { textAlign: 'right' },
});
