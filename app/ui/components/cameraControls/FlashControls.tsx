import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { FlashMode } from '@/platform/camera/types';
import { flashControls as texts } from '../../texts/uploads';
import { colors } from '../../theme/colors';
import { IconButton } from '../IconButton';
import { TextLinkButton } from '../TextLinkButton';
import { flashImages } from './cameraImages';

/** Points, from the edge of the safe area. */
export const FLASH_THICKNESS = 56;

interface Props {
  flashMode: FlashMode;
  onChange: (mode: FlashMode) => void;
  /** Stands at the left of a screen that lies on its side. */
  isLandscape: boolean;
}

/** The flash of the photo camera: an icon that opens a menu. */
export function FlashControls({ flashMode, onChange, isLandscape }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const [isOpen, setOpen] = useState(false);
  const place = isLandscape
    ? [styles.left, { paddingBottom: bottom + 16 }]
    : [styles.top, { height: FLASH_THICKNESS + top, paddingTop: top }];
  return (
    <View style={[styles.bar, place]}>
      <IconButton label={`Flash: ${texts[flashMode]}`} icon={flashImages[flashMode]} onPress={() => setOpen(!isOpen)} />
      {isOpen &&
        (['auto', 'on', 'off'] as const).map((mode) => (
          <TextLinkButton
            key={mode}
            text={texts[mode]}
            textColor={mode === flashMode ? colors.yellow2 : colors.white}
            textStyle={styles.text}
            onPress={() => {
              onChange(mode);
              setOpen(false);
            }}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', alignItems: 'center', gap: 40, backgroundColor: colors.cameraControlsBackground },
  top: { left: 0, right: 0, top: 0, flexDirection: 'row', paddingHorizontal: 16 },
  left: { top: 0, bottom: 0, left: 0, width: FLASH_THICKNESS, flexDirection: 'column-reverse' },
  text: { fontSize: 16 },
});
