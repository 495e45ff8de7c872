import { useState } from 'react';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { buildActionSheet, type ActionSheetOption } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { moreMenu } from '@/ui/texts/moreMenu';
import type { ItemOnDay } from '../../model';
import { DatePickerModal } from '../datePicker/DatePickerModal';

interface Wanted {
  item: Omit<ItemOnDay, 'userID'>;
  /** Follows once the user has confirmed it. */
  onDelete: () => void;
  mayDelete?: boolean;
  /** What else this screen offers, above the move and between it and the deletion. */
  first?: ActionSheetOption[];
  others?: ActionSheetOption[];
}

/** The menu of what stands on a day: it goes to another day, or goes for good. The screen draws `picker`. */
export function useItemMenu({ item, onDelete, mayDelete = true, first = [], others = [] }: Wanted) {
  const showSheet = useActionSheet();
  const [isMoving, setMoving] = useState(false);
  const showMenu = buildActionSheet(
    [
      ...first,
      { option: moreMenu.move, action: () => setMoving(true) },
      ...others,
      { option: moreMenu.delete, action: () => commonAlerts.showDeleteAlert(onDelete), hide: !mayDelete },
      { option: moreMenu.cancel },
    ],
    showSheet,
  );
  return {
    showMenu,
    picker: <DatePickerModal visible={isMoving} itemToMove={item} onRequestClose={() => setMoving(false)} />,
  };
}
