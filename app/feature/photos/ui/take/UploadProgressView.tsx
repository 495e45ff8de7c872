import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Label } from '@/ui/components/Label';
import { TextButton } from '@/ui/components/TextButton';
import { upload as texts } from '@/ui/texts/uploads';
import { colors } from '@/ui/theme/colors';

interface Props {
  imageSource?: ImageSourcePropType;
  title?: string;
  message?: string;
  onRetry?: (() => void) | undefined;
  children?: ReactNode;
}

const ERROR: ImageSourcePropType = require('../images/uploadError.png');

/** A page about files on their way; left to itself it says that they have not arrived. */
export const UploadProgressView = ({
  imageSource = ERROR,
  title = texts.errorUpload,
  message = texts.errorMessage,
  onRetry,
  children,
}: Props) => (
  <View style={styles.page}>
    <Image source={imageSource} style={styles.picture} />
    <Label role="status" style={styles.title}>
      {title}
    </Label>
    {message !== '' && <Label style={styles.message}>{message}</Label>}
    {onRetry && <TextButton text={texts.retry} textSize={17} textColor={colors.lightBlue} onPress={onRetry} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: colors.white,
  },
  picture: { marginBottom: 8 },
  title: { fontSize: 20, textAlign: 'center', color: colors.dark },
  message: { fontSize: 15, textAlign: 'center', color: colors.gray },
});
