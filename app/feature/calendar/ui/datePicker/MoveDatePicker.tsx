import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { NavbarText } from '@/navigation/bar/items';
import { useClientID } from '@/navigation/useClientID';
import { PickerCalendar } from '@/ui/components/calendar/PickerCalendar';
import { useToday } from '@/ui/components/useToday';
import { formatDate } from '@/ui/format/dayTitles';
import { moveItem } from '../../actions';
import type { ItemOnDay } from '../../model';
import { markChosen } from './model';
import { PickerPage, type PickerProps } from './PickerPage';

export interface MoveProps {
  itemToMove: Omit<ItemOnDay, 'userID'>;
  /** Called before the item moves. */
  saveMove?: () => void;
  title?: string;
}

export function MoveDatePicker({ itemToMove, saveMove, title, onRequestClose }: MoveProps & PickerProps) {
  const userID = useClientID();
  const { id, type, date } = itemToMove;
  const [newDate, setNewDate] = useState(date);
  const today = useToday();
  const dispatch = useDispatch();
  const move = () => {
    saveMove?.();
    dispatch(moveItem({ type, id, date, userID, newDate, showInfoBlock: false }));
    onRequestClose();
  };
  return (
    <PickerPage
      title={title || formatDate(date, today)}
      cancelText="CANCEL"
      confirmButton={<NavbarText text="MOVE" onPress={move} />}
      onRequestClose={onRequestClose}
    >
      <PickerCalendar
        current={newDate}
        markedDates={markChosen([newDate])}
        onDayPress={({ dateString }) => setNewDate(dateString)}
      />
    </PickerPage>
  );
}
