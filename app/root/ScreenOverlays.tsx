import * as User from '@/base/account/selectors';
import { addButtonVisible, menuButtonVisible } from '@/navigation/overlays';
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
      {hasAddButton && <ButtonWithMenu />}
      {hasSwitchMenu && <SwitchIntoMenu />}
    </>
  );
}
