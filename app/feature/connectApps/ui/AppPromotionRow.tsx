import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  image: ImageSourcePropType;
  title: string;
  description: string;
  rightButtonText: string;
  onPress: () => void;
}

/** Another app, and where it can be had. */
export function AppPromotionRow({ image, title, description, rightButtonText, onPress }: Props) {
  const { color } = useTheme().buttons.link.text;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Image source={image} style={styles.icon} />
      <View style={styles.texts}>
        <Label fontWeight="bold" style={styles.title}>
          {title}
        </Label>
        <Label style={styles.description}>{description}</Label>
      </View>
      <View style={[styles.button, { borderColor: color }]}>
        <Label fontWeight="bold" style={[styles.buttonText, { color }]}>
          {rightButtonText}
        </Label>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64 },
  icon: { width: 48, height: 48, borderRadius: 10 },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 22, color: colors.dark },
  description: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  button: { borderWidth: 1, borderRadius: 14, paddingHorizontal: 14, paddingVertical: 4 },
  buttonText: { fontSize: 14, lineHeight: 18 },
});
