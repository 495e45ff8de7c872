import { StyleSheet, View } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';

const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

/** Stands over the columns of a month. */
export const Weekdays = () => (
  <View style={styles.weekdays}>
    {WEEKDAYS.map((name) => (
      <Label key={name} style={styles.weekday}>
        {name}
      </Label>
    ))}
  </View>
);

const styles = StyleSheet.create({
  weekdays: { flexDirection: 'row', paddingVertical: 8 },
  weekday: { flex: 1, fontSize: 13, textAlign: 'center', color: colors.dark },
});
