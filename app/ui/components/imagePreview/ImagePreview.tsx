import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CachedImage } from '../../media/CachedImage';
import { imageTable } from '../../media/imageTable';
import { PinchZoomView } from '../../media/PinchZoomView';
import { colors } from '../../theme/colors';
import { IconButton } from '../IconButton';
import { Spinner } from '@/ui/components/loading/Spinner';

interface Props {
  imagePath?: string | undefined;
  /** The picture is being saved. */
  inProgress?: boolean;
  onClose?: () => void;
  onSave?: () => void;
}

const icons = imageTable({
  close: require('./images/icCloseCircle.png'),
  download: require('./images/download.png'),
});

/** One picture over the whole screen. Two fingers enlarge it. */
export function ImagePreview({ imagePath, inProgress = false, onClose, onSave }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <StatusBar barStyle="light-content" />
      <PinchZoomView>
        <CachedImage source={{ uri: imagePath }} resizeMode="contain" style={styles.picture} />
      </PinchZoomView>
      {inProgress && <Spinner color={colors.white} style={styles.progress} />}
      <View style={[styles.bar, { top }]}>
        <IconButton label="Close" icon={icons.close} isOnPhoto onPress={onClose} />
        <IconButton label="Save" icon={icons.download} isOnPhoto onPress={onSave} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  picture: { width: '100%', height: '100%' },
  progress: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  bar: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'space-between', padding: 8 },
});
