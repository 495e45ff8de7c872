import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

interface Props {
  image: ImageSourcePropType;
  titles: readonly string[];
  descriptions: readonly string[];
  /** The descriptions are a list. */
  isList?: boolean;
  /** Below all others. */
  content?: string;
}

/** What makes a good video. */
export const VideoExplanation = ({ image, titles, descriptions, isList = false, content }: Props) => (
  <View style={styles.page}>
    <Image source={image} style={styles.image} />
    <View role="heading">
      {titles.map((title) => (
        <Label key={title} style={styles.title}>
          {title.trim()}
        </Label>
      ))}
    </View>
    <View style={styles.texts}>
      {descriptions.map((text) => (
        <Label key={text} style={[styles.text, !isList && styles.centered]}>
          {text}
        </Label>
      ))}
    </View>
    {content && <Label style={[styles.text, styles.centered]}>{content}</Label>}
  </View>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  image: { height: 200, resizeMode: 'contain' },
  title: { fontSize: 24, lineHeight: 30, fontWeight: 'bold', textAlign: 'center', color: colors.dark },
  texts: { gap: 8 },
  text: { fontSize: 16, lineHeight: 22, color: colors.gray2 },
  centered: { textAlign: 'center' },
});
