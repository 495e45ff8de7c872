import { StyleSheet } from 'react-native';
import * as User from '@/base/account/selectors';
import { addButtonVisible, menuButtonVisible } from '@/navigation/overlays';
import { SlidingView } from '@/navigation/SlidingView';
import { lazyView } from '@/ui/components/lazyView';
import { useAllSlices, useAppSelector } from '@/ui/store';

const ButtonWithMenu = lazyView(() => import('@/feature/home/ui/addMenu/ButtonWithMenu'));
const SwitchIntoMenu = lazyView(() => import('@/feature/session/ui/SwitchIntoMenu'));

/** What floats above all screens, but below dialogs and pages that slide up. */
export function ScreenOverlays() {
  const hasAddButton = useAppSelector(addButtonVisible);
  const hasSwitchMenu = useAppSelector(
    (state) => User.isTrainer(state) && Boolean(state.session.cachedUserId) && menuButtonVisible(state),
  );
  const hasAllSlices = useAllSlices();
  if (!hasAllSlices) return null;
  return (
    <>
      {hasAddButton && (
        <SlidingView style={styles.overlay}>
          <ButtonWithMenu />
        </SlidingView>
      )}
      {hasSwitchMenu && <SwitchIntoMenu />}
    </>
  );
}

const styles = StyleSheet.create({ overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
