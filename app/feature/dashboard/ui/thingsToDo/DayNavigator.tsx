import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

const images = {
  today: require('../images/today.png') as ImageSourcePropType,
  left: require('../images/left.png') as ImageSourcePropType,
  right: require('../images/right.png') as ImageSourcePropType,
};

interface Props {
  date: string;
  onToday: () => void;
  onBack: () => void;
  onForward: () => void;
}

export function DayNavigator({ date, onToday, onBack, onForward }: Props) {
  const { color } = useTheme().buttons.link.text;
  return (
    <View style={styles.row}>
      <Label style={styles.date}>{date}</Label>
      <Touchable aria-label="Today" onPress={onToday} style={styles.button}>
        <Icon source={images.today} color={color} style={styles.today} />
      </Touchable>
      <Touchable aria-label="Previous day" onPress={onBack} style={styles.button}>
        <Icon source={images.left} color={color} style={styles.arrow} />
      </Touchable>
      <Touchable aria-label="Next day" onPress={onForward} style={[styles.button, styles.last]}>
        <Icon source={images.right} color={color} style={styles.arrow} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  date: { flex: 1, fontSize: 17, lineHeight: 22, color: colors.gray3 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  last: { marginRight: -13 },
  today: { width: 28, height: 28 },
  arrow: { width: 12, height: 20 },
});
