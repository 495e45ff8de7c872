import { addButtonVisible } from '@/navigation/overlays';
import { lazyView } from '@/ui/components/lazyView';
import { useAllSlices, useAppSelector } from '@/ui/store';

const ButtonWithMenu = lazyView(() => import('@/feature/home/ui/addMenu/ButtonWithMenu'));

/** What floats above all screens, but below dialogs and pages that slide up. */
export function ScreenOverlays() {
  const hasAddButton = useAppSelector(addButtonVisible);
  const hasAllSlices = useAllSlices();
  return hasAddButton && hasAllSlices ? <ButtonWithMenu /> : null;
}
