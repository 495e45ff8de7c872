import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Icon } from '@/platform/icon';
import { ListItem } from '@/ui/components/list/ListItem';
import { ItemValue, ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useTheme } from '@/ui/theme/theme';

export interface RowAction {
  text: string;
  onPress: () => void;
}

interface Props {
  icon: ImageSourcePropType;
  title: string;
  value?: string | undefined;
  /** In place of a value. */
  action?: RowAction | undefined;
  /** The icon takes the colour of all icons. */
  isTinted?: boolean;
}

export function ProfileSummaryRow({ icon, title, value, action, isTinted = true }: Props) {
  const { icons, buttons } = useTheme();
  return (
    <View>
      <ListItem size="settings">
        <View style={styles.row}>
          {isTinted ? (
            <Icon source={icon} color={icons.general.color} style={styles.icon} />
          ) : (
            <Image source={icon} style={styles.icon} />
          )}
          <View style={styles.title}>
            <ListTitle lines={2} labelStyle={styles.titleText}>
              {title}
            </ListTitle>
          </View>
          {value !== undefined && <ItemValue noMargin text={value} />}
          {action && (
            <TextLinkButton
              text={action.text}
              accessibilityLabel={`${title}, ${action.text}`}
              onPress={action.onPress}
              textStyle={[styles.action, { color: buttons.link.text.color }]}
            />
          )}
        </View>
      </ListItem>
      <ListDivider offset={54} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 24, height: 24, marginRight: 16 },
  title: { flex: 1, marginRight: 12 },
  /** Two lines fit into a row. */
  titleText: { lineHeight: 20 },
  action: { fontSize: 16 },
});
