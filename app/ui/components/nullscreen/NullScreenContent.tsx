import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { TextLinkButton } from '../TextLinkButton';

interface NullScreenContentProps {
  /** Any size but "large" is laid out closely. */
  size?: 'large' | 'medium' | 'small';
  title?: string;
  text?: string;
  /** Shows the link. */
  action?: (() => void) | undefined;
  actionText?: string;
  titleStyles?: StyleProp<TextStyle>;
  textStyles?: StyleProp<TextStyle>;
  /** Above the title. */
  children?: ReactNode;
}

/** The block in the middle of a page that has nothing to show. */
export function NullScreenContent({
  size = 'large',
  title = '',
  text = '',
  action,
  actionText = '',
  titleStyles,
  textStyles,
  children,
}: NullScreenContentProps) {
  const isLarge = size === 'large';
  return (
    <View style={[styles.page, isLarge && { padding: 16 }]}>
      {children}
      {title !== '' && <Label style={[styles.title, titleStyles]}>{title}</Label>}
      {text !== '' && <Label style={[styles.text, { marginTop: isLarge ? 16 : 8 }, textStyles]}>{text}</Label>}
      {action && (
        <TextLinkButton
          text={actionText.toUpperCase()}
          onPress={action}
          textStyle={styles.action}
          style={{ marginTop: isLarge ? 32 : 24 }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 20, textAlign: 'center', color: colors.gray },
  text: { maxWidth: 256, fontSize: 15, lineHeight: 17, textAlign: 'center', color: colors.grayAluminium },
  action: { fontWeight: '500' },
});
