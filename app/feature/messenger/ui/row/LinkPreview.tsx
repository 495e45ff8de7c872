import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { decode } from '@/core/xmlEntities';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { openApp } from '@/ui/openers';
import { colors } from '@/ui/theme/colors';
import type { MessageLinkInfo } from '../../model';
import { imageSize } from '../../pictureSizes';

/** What stands behind the first link of a text. */
export function LinkPreview({ link }: { link: MessageLinkInfo }) {
  const { url, title, description, imageUrl, imageWidth, imageHeight } = link;
  const { width } = useWindowDimensions();
  return (
    <View style={styles.preview}>
      {Boolean(title) && (
        <LinkButton text={decode(title ?? '')} onPress={() => void (url && openApp(url))} style={styles.title} />
      )}
      {Boolean(description) && <Label style={styles.description}>{decode(description ?? '')}</Label>}
      {imageUrl && (
        <Image
          source={{ uri: imageUrl }}
          resizeMode="contain"
          style={[styles.picture, imageSize(imageWidth, imageHeight, width)]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { gap: 4, marginTop: 8 },
  title: { fontWeight: 'bold', lineHeight: 26 },
  description: { fontSize: 13, lineHeight: 18, color: colors.gray },
  picture: { alignSelf: 'center', marginTop: 4, borderRadius: 8 },
});
