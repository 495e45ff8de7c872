import { useContext, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../../theme/colors';
import { useClosedKeyboard } from '../keyboard/keyboard';
import { AnimatedVisibility, fade, slideUp } from '../motion/AnimatedVisibility';
import { ScreenContext } from '../screenContext';
import { useBackButton } from '../useBackButton';
import { Layer } from './Layer';
import { Portal } from './portal';

interface Props {
  /** Only the caller changes it. */
  visible?: boolean;
  /** It comes by fading, and leaves its ground to its content. */
  isFading?: boolean;
  /** Called by the phone's back button. */
  onRequestClose: () => void;
  /** What assistive tools call the page. */
  label: string;
  children: ReactNode;
}

/**
 * A page of its own that slides up over all screens. Its content is made anew each time it opens, and out of reach while it
 * slides away.
 */
export function PageModal({ visible = false, isFading = false, onRequestClose, label, children }: Props) {
  const screen = useContext(ScreenContext);
  useBackButton(onRequestClose, visible);
  // This happens before its content is there, which may call the keyboard back.
  useClosedKeyboard(visible);
  return (
    <Portal>
      <AnimatedVisibility visible={visible} styleBuilder={isFading ? fade : slideUp} style={StyleSheet.absoluteFill}>
        <Layer aria-label={label} style={[styles.page, !isFading && styles.ground, !visible && styles.leaving]}>
          <ScreenContext value={{ ...screen, isSheet: true, isCovered: screen.isCovered || !visible }}>
            {children}
          </ScreenContext>
        </Layer>
      </AnimatedVisibility>
    </Portal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  ground: { backgroundColor: colors.white },
  // Not "none": the touch would hit what lies below.
  leaving: { pointerEvents: 'box-only' },
});
