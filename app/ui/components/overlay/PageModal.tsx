import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../../theme/colors';
import { AnimatedVisibility, slideUp } from '../motion/AnimatedVisibility';
import { useUncoveredBackButton } from '../useBackButton';
import { Layer } from './Layer';
import { Portal } from './portal';

interface Props {
  /** Only the caller changes it. */
  visible?: boolean;
  /** Called by the phone's back button. */
  onRequestClose: () => void;
  children: ReactNode;
}

/** A page of its own that slides up over all screens. Its content is made anew each time it opens. */
export function PageModal({ visible = false, onRequestClose, children }: Props) {
  useUncoveredBackButton(onRequestClose, visible);
  return (
    <Portal>
      <AnimatedVisibility visible={visible} styleBuilder={slideUp} style={StyleSheet.absoluteFill}>
        <Layer style={styles.page}>{children}</Layer>
      </AnimatedVisibility>
    </Portal>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
