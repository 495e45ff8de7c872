import { PageModal } from '@/ui/components/overlay/PageModal';
import { AddDatePicker, type AddProps } from './AddDatePicker';
import { MoveDatePicker, type MoveProps } from './MoveDatePicker';
import { PickDatePicker, type PickProps } from './PickDatePicker';
import { SelectDatePicker, type SelectProps } from './SelectDatePicker';

type Mode =
  | ({ mode?: 'move' } & MoveProps)
  | ({ mode: 'pick' } & PickProps)
  | ({ mode: 'add' } & AddProps)
  | ({ mode: 'select' } & SelectProps);

type Props = Mode & {
  visible?: boolean;
  /** Closes the picker: after a choice, by its left button, or by the phone's back button. */
  onRequestClose: () => void;
};

function Picker(props: Props) {
  switch (props.mode) {
    case undefined:
    case 'move':
      return <MoveDatePicker {...props} />;
    case 'add':
      return <AddDatePicker {...props} />;
    case 'select':
      return <SelectDatePicker {...props} />;
    default:
      return <PickDatePicker {...props} />;
  }
}

/** The app's calendar for choosing days: one item's new day, or one or several days. */
export const DatePickerModal = (props: Props) => (
  <PageModal label={props.title || 'Calendar'} visible={props.visible ?? false} onRequestClose={props.onRequestClose}>
    <Picker {...props} />
  </PageModal>
);
