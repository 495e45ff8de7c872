import { StyleSheet } from 'react-native';
import * as User from '@/base/account/selectors';
import { addButtonVisible, menuButtonVisible, talkingHeadVisible } from '@/navigation/overlays';
import { SlidingView } from '@/navigation/SlidingView';
import { lazyView } from '@/ui/components/lazyView';
import { Ground } from '@/ui/components/overlay/Layer';
import { ScreenContext } from '@/ui/components/screenContext';
import { useAllSlices, useAppSelector } from '@/ui/store';

const ButtonWithMenu = lazyView(() => import('@/feature/home/ui/addMenu/ButtonWithMenu'));
const TalkingHead = lazyView(() => import('@/feature/messenger/ui/talkingHead/TalkingHead'));
const SwitchIntoMenu = lazyView(() => import('@/feature/session/ui/SwitchIntoMenu'));

/** What floats above all screens, but below dialogs and pages that slide up. */
export function ScreenOverlays() {
  const hasAddButton = useAppSelector(addButtonVisible);
  const hasSwitchMenu = useAppSelector(
    (state) => User.isTrainer(state) && Boolean(state.session.cachedUserId) && menuButtonVisible(state),
  );
  const isClient = useAppSelector(User.isClient);
  const hasHead = useAppSelector((state) => User.isClient(state) && talkingHeadVisible(state));
  const shown = useAppSelector(({ nav }) => nav.routes[nav.index]?.key ?? null);
  const hasAllSlices = useAllSlices();
  if (!hasAllSlices) return null;
  return (
    <>
      {hasAddButton && (
        <SlidingView style={styles.overlay}>
          <ScreenContext value={{ key: shown, isCovered: false }}>
            <ButtonWithMenu isRaised={hasHead} />
          </ScreenContext>
        </SlidingView>
      )}
      {isClient && (
        <Ground style={styles.overlay}>
          <TalkingHead />
        </Ground>
      )}
      {hasSwitchMenu && <SwitchIntoMenu />}
    </>
  );
}

const styles = StyleSheet.create({ overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
