import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PickedImage } from '../../media/PickedImage';
import { colors } from '../../theme/colors';
import { TextLinkButton } from '../TextLinkButton';
import { useBackButton } from '../useBackButton';

interface Props {
  uri?: string;
  onCancel: () => void;
  onRetake: () => void;
  onPick: () => void;
}

/** Lets users see the photo that they have taken. */
export function PhotoPreview({ uri, onCancel, onRetake, onPick }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  useBackButton(onCancel);
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <StatusBar barStyle="light-content" />
      <PickedImage uri={uri} resizeMode="contain" aria-label="Photo" style={styles.photo} />
      <View style={styles.bar}>
        <Choice text="Cancel" onPress={onCancel} />
        <Choice text="Retake" onPress={onRetake} />
        <Choice text="Use" onPress={onPick} />
      </View>
    </View>
  );
}

const Choice = (props: { text: string; onPress: () => void }) => (
  <TextLinkButton {...props} textColor={colors.white} textStyle={styles.text} />
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  photo: { flex: 1 },
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 24, paddingVertical: 16 },
  text: { fontSize: 20 },
});
