import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { findGroupIcon } from '@/feature/userGroups/groupIcons';
import { ListItem, Size } from '@/ui/components/list/ListItem';
import { ItemValue, ListRightArrow, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import type { SelectedFilterItem } from '../../filterRows';
import { clientFilterIcons } from '../clientFilterIcons';

interface Props extends Pick<SelectedFilterItem, 'type' | 'text' | 'iconType'> {
  selectedName?: string;
  isAlert?: boolean;
  onPress?: () => void;
}

const icons: Partial<Record<string, ImageSourcePropType>> = clientFilterIcons;

/** A chosen group shows its own picture. */
const findIcon = ({ type, iconType }: Props) =>
  icons[iconType] ?? (type === 'group' ? findGroupIcon(iconType) : undefined);

/** A kind of filter, and what was chosen for it. */
export function FilterRow(props: Props) {
  const { text, selectedName = '', isAlert = false, onPress } = props;
  return (
    <ListTouchable disabled={!onPress} onPress={onPress}>
      <ListItem size={Size.Settings}>
        <View style={styles.row}>
          <Image source={findIcon(props)} style={styles.icon} />
          <ListTitle>{text}</ListTitle>
          <View style={styles.value}>
            {isAlert && <Image source={clientFilterIcons.alert} accessibilityLabel="Warning" style={styles.icon} />}
            <ItemValue text={selectedName} noMargin />
            <ListRightArrow />
          </View>
        </View>
      </ListItem>
    </ListTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
});
