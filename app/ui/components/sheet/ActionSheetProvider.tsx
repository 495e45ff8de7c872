import { createContext, useContext, useEffect, useRef, useState, type ReactNode } from 'react';
import { generateID } from '@/core/id';
import { slideOut, timing, useAnimatedValue } from '../animate';
import { TopScreenCover } from '../overlay/ScreenCover';
import type { ActionSheetRecord, ShowActionSheet } from './actionSheet';
import { ActionSheetPanel } from './ActionSheetPanel';

const ActionSheetContext = createContext<ShowActionSheet>(() => undefined);

/** The operation that `buildActionSheet` needs. */
export const useActionSheet = () => useContext(ActionSheetContext);

interface Open {
  key: string;
  sheet: ActionSheetRecord;
  onChoice: (index: number) => void;
}

/** Draws the app's action sheets above the screens that it holds. */
export function ActionSheetProvider({ children }: { children: ReactNode }) {
  const [open, setOpen] = useState<Open | null>(null);
  const shown = useAnimatedValue(0);
  const chosen = useRef<(() => void) | null>(null);
  const show: ShowActionSheet = (sheet, onChoice) => {
    setOpen({ key: generateID(), sheet, onChoice });
    timing(shown, 1, 250).start();
  };
  const close = (index: number) =>
    slideOut(shown, 200, () => {
      if (index !== -1) chosen.current = () => open?.onChoice(index);
      setOpen(null);
    });
  /** The choice is told when all below can be used again: it may open another sheet, or give a field the focus. */
  useEffect(() => {
    if (open || !chosen.current) return;
    setTimeout(chosen.current);
    chosen.current = null;
  }, [open]);
  const cancel = () => {
    if (open) close(open.sheet.cancelButtonIndex);
  };
  return (
    <ActionSheetContext value={show}>
      {children}
      {open && (
        <TopScreenCover key={open.key}>
          <ActionSheetPanel sheet={open.sheet} shown={shown} onPress={close} onCancel={cancel} />
        </TopScreenCover>
      )}
    </ActionSheetContext>
  );
}
