import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { onBackButton } from '../../../platform/backButton';
import { colors } from '../../theme/colors';
import { AnimatedVisibility, slideUp } from '../motion/AnimatedVisibility';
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
  const close = useEffectEvent(onRequestClose);
  useEffect(() => {
    if (!visible) return;
    return onBackButton(() => {
      close();
      return true;
    });
  }, [visible]);
  return (
    <Portal>
      <AnimatedVisibility visible={visible} styleBuilder={slideUp} style={StyleSheet.absoluteFill}>
        <View role="dialog" aria-modal style={styles.page}>
          {children}
        </View>
      </AnimatedVisibility>
    </Portal>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
