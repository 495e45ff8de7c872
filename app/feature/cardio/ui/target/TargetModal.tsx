import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavbarItem } from '@/navigation/bar/items';
import { navbarImages } from '@/navigation/bar/barImages';
import { AnimatedVisibility, fade } from '@/ui/components/motion/AnimatedVisibility';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { TextButton } from '@/ui/components/TextButton';
import { buttonIcons } from '@/ui/media/buttonIcons';
import { colors } from '@/ui/theme/colors';

/** A dark page over everything, on which a target is set. Its content is made anew each time it shows. */
export function TargetModal({ visible, children }: { visible: boolean; children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Portal>
      <AnimatedVisibility visible={visible} duration={200} styleBuilder={fade} style={StyleSheet.absoluteFill}>
        <Layer aria-label="Target" style={[styles.page, { paddingTop: top + 16, paddingBottom: bottom }]}>
          {children}
        </Layer>
      </AnimatedVisibility>
    </Portal>
  );
}

interface HeaderProps {
  /** Absent: the page cannot be closed here. */
  onClose?: (() => void) | undefined;
  /** Leads back rather than away. */
  showBack?: boolean;
  onApply?: (() => void) | undefined;
}

export const TargetPickerHeader = ({ onClose, showBack = false, onApply }: HeaderProps) => (
  <View style={styles.header}>
    {onClose ? (
      <NavbarItem
        icon={showBack ? navbarImages.backArrow : buttonIcons.close}
        label={showBack ? 'Back' : 'Close'}
        onPress={onClose}
        disableInteraction={false}
        color={colors.white}
        style={styles.icon}
      />
    ) : (
      <View />
    )}
    {onApply && <TextButton text="Apply" textSize={18} textColor={colors.white} textWeight="700" onPress={onApply} />}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: 'rgba(10, 19, 23, 0.91)' },
  header: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
  },
  icon: { width: 34, height: 34 },
});
