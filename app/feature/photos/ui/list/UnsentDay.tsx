import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ListDivider, ListRightArrow, ListTitle } from '@/ui/components/list/ListParts';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { dayjs, DisplayDateFormat } from '@/ui/format/day';
import { useTheme } from '@/ui/theme/theme';
import { openTakePhoto } from '../../actions';

/** Leads to photos of a day that were taken and still wait to be sent. */
export function UnsentDay({ date }: { date: string }) {
  const dispatch = useDispatch();
  const { errorColor } = useTheme();
  return (
    <>
      <ListTouchable onPress={() => dispatch(openTakePhoto({ date }))}>
        <ListItem>
          <View style={styles.row}>
            <ListTitle labelStyle={{ fontSize: 15, color: errorColor }}>
              {`Photos of ${dayjs(date).format(DisplayDateFormat)} are not sent yet`}
            </ListTitle>
            <ListRightArrow />
          </View>
        </ListItem>
      </ListTouchable>
      <ListDivider />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
});
