import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { dailyItemStatus } from '../texts/dialogs';
import { colors } from '../theme/colors';
import { BottomFloatingContainer } from './BottomFloatingContainer';
import { PrimaryButton } from './Button';
import { Label } from './Label';

interface Props {
  title: string;
  image?: ImageSourcePropType | undefined;
  trackText?: string;
  onTrack: () => void;
  status?: string;
  /** Stands between the picture and the title. */
  children?: ReactNode;
}

/** Fills the screen of an item that is planned, and leads on to doing it. */
export const TrackPanel = ({
  title,
  image,
  trackText = 'TRACK',
  onTrack,
  status = dailyItemStatus.scheduled,
  children,
}: Props) => (
  <View style={styles.panel}>
    <View style={styles.content}>
      {image !== undefined && <Image source={image} style={styles.image} />}
      {children}
      <Label role="heading" fontWeight="medium" style={styles.title}>
        {title}
      </Label>
      <Label style={styles.status}>{status}</Label>
    </View>
    <BottomFloatingContainer>
      <PrimaryButton text={trackText} onPress={onTrack} buttonStyle={styles.button} textStyle={styles.buttonText} />
    </BottomFloatingContainer>
  </View>
);

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, paddingBottom: 80 },
  image: { marginBottom: 24 },
  title: { fontSize: 26, lineHeight: 34, textAlign: 'center', color: colors.dark },
  status: { marginTop: 4, fontSize: 21, lineHeight: 28, textAlign: 'center', color: colors.gray3 },
  button: { height: 48 },
  buttonText: { fontSize: 17 },
});
