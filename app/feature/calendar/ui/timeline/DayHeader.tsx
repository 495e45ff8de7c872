import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import type { HeaderRow } from '../../timelineRows';

const HEIGHT = 44;
/** A week begins after a gap. */
const GAP = 8;
const NOTHING = 'Nothing scheduled';
export const heightOfHeader = ({ isMonday }: HeaderRow) => HEIGHT + (isMonday ? GAP : 0);

interface Props {
  row: HeaderRow;
  isKnown: boolean;
  onPress: (row: HeaderRow) => void;
  /** Of the date. */
  mark?: Ref<View> | undefined;
}

/** The date of a day. Pressing it adds to the day. */
export function DayHeader({ row, isKnown, onPress, mark }: Props) {
  const { buttonDate, day, isToday, isMonday } = row;
  const isEmpty = row.empty && isKnown;
  const { color } = useTheme().buttons.link.text;
  return (
    <View style={isMonday && styles.week}>
      <Touchable
        aria-label={[buttonDate, day, ...(isEmpty ? [NOTHING] : [])].join(', ')}
        accessibilityHint="Adds to this day"
        onPress={() => onPress(row)}
        style={styles.row}
      >
        <View
          ref={mark}
          collapsable={false}
          style={[styles.date, isToday && [styles.today, { backgroundColor: color }]]}
        >
          <Label fontWeight="bold" style={[styles.dateText, { color: isToday ? colors.white : color }]}>
            {buttonDate}
          </Label>
        </View>
        <Label style={styles.day}>{day}</Label>
        {isEmpty && <Label style={styles.nothing}>{NOTHING}</Label>}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  week: { paddingTop: GAP, backgroundColor: colors.settingsBackground },
  row: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.listSeparatorColor,
    backgroundColor: colors.white,
    // Its neighbours would cover the ring of the focus.
    outlineOffset: -2,
  },
  date: { marginLeft: -10, marginRight: 4, paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12 },
  today: { marginRight: 10 },
  dateText: { fontSize: 15, lineHeight: 20 },
  day: { flex: 1, fontSize: 13, lineHeight: 18, color: colors.gray3 },
  nothing: { fontSize: 13, lineHeight: 18, color: colors.grayAluminium },
});
