import { Image, StyleSheet, View, type ImageSourcePropType, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { Label } from '../Label';
import { TextLinkButton } from '../TextLinkButton';
import { FINGER } from '../Touchable';
import { ListDivider } from './ListParts';

export const Size = { Small: 'small', Medium: 'medium', Large: 'large', Dynamic: 'dynamic' } as const;
type ListSectionSize = (typeof Size)[keyof typeof Size];
export const Height = { Small: 30, Medium: 48, Large: 56, Dynamic: 36 } as const;

interface Props {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  text?: string;
  subtext?: string;
  footer?: string;
  icon?: ImageSourcePropType;
  action?: { text: string; onPress: () => void };
  /** False for the height of the content. */
  size?: ListSectionSize | false;
  topSeparator?: boolean | undefined;
  bottomSeparator?: boolean | undefined;
}

/** The header row of a group. Only the parts that are given take room. */
export function ListSection({
  title = '',
  titleStyle,
  text = '',
  subtext = '',
  footer = '',
  icon,
  action,
  size = Size.Dynamic,
  topSeparator = true,
  bottomSeparator = true,
}: Props) {
  const linkColor = useTheme().buttons.link.text.color ?? colors.lightBlue;
  // A row of a fixed height has no room for more.
  const lines = size === 'dynamic' || size === false ? undefined : 1;
  const hasHeading = title !== '' || text !== '' || action !== undefined;
  // Under a heading of one line a second line above would only be noise.
  const hasTopLine = topSeparator && (!hasHeading || subtext !== '' || footer !== '');
  return (
    <View>
      {hasTopLine && <ListDivider />}
      <View style={[styles.body, size !== false && styles[size], action && size === 'dynamic' && styles.active]}>
        {subtext !== '' && <Label style={styles.subtext}>{subtext}</Label>}
        <View style={[styles.main, lines === undefined && styles.spaced]}>
          {(icon !== undefined || title !== '') && (
            <View style={styles.titleRow}>
              {icon !== undefined && <Image source={icon} style={styles.icon} />}
              {title !== '' && (
                <Label role="heading" numberOfLines={lines} style={[styles.title, titleStyle]}>
                  {title}
                </Label>
              )}
            </View>
          )}
          {text !== '' && (
            <Label numberOfLines={lines} style={styles.text}>
              {text}
            </Label>
          )}
          {action && (
            <TextLinkButton
              text={action.text}
              onPress={action.onPress}
              textStyle={[styles.action, { color: linkColor }]}
            />
          )}
        </View>
        {footer !== '' && <Label style={styles.footer}>{footer}</Label>}
      </View>
      {bottomSeparator && <ListDivider />}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { width: '100%', justifyContent: 'space-around', paddingHorizontal: 16 },
  small: { height: Height.Small },
  medium: { height: Height.Medium },
  large: { height: Height.Large },
  dynamic: { minHeight: Height.Dynamic },
  active: { minHeight: FINGER },
  subtext: { fontSize: 13, color: colors.gray, marginVertical: 5 },
  main: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 12 },
  spaced: { marginVertical: 8 },
  titleRow: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  icon: { width: 16, height: 16, marginRight: 8 },
  title: { flexShrink: 1, fontSize: 14, fontWeight: 'bold', color: colors.black },
  text: { flexShrink: 0, maxWidth: '50%', fontSize: 13, color: colors.gray3 },
  action: { fontSize: 13, fontWeight: 'bold' },
  footer: { fontSize: 13, color: colors.gray3, textAlign: 'center', marginVertical: 5 },
});
