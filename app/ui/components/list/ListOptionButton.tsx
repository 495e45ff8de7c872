import { Image, StyleSheet } from 'react-native';
import { imageTable } from '../../media/imageTable';
import { uploadIcons } from '../../media/uploadIcons';
import { Touchable } from '../Touchable';
import { ProgressDisc } from '../uploadProgress/CircularProgress';

export const Type = { Options: 'options', Uploading: 'uploading', Progress: 'progress', Failed: 'failed' } as const;

export const listOptionImages = imageTable({ options: require('./images/options.png'), ...uploadIcons });

const LABELS = { options: 'Options', uploading: 'Uploading', failed: 'Upload failed', progress: 'Cancel upload' };

interface Props {
  buttonType?: (typeof Type)[keyof typeof Type] | '';
  /** Percent. */
  progress?: number;
  onPress?: () => void;
}

/** Stands at the end of a row and shows how far the row's upload is. */
export function ListOptionButton({ buttonType = '', progress = 0, onPress }: Props) {
  return (
    <Touchable
      accessibilityLabel={LABELS[buttonType || 'options']}
      hitSlop={16}
      onPress={() => onPress?.()}
      style={styles.box}
    >
      {buttonType === 'progress' ? (
        <ProgressDisc progress={progress / 100} />
      ) : (
        buttonType !== '' && <Image source={listOptionImages[buttonType]} style={styles.icon} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { minWidth: 30, minHeight: 30, paddingTop: 19, alignItems: 'flex-end' },
  icon: { width: 24, height: 24 },
});
