import { useEffect, useState } from 'react';
import { generateID } from '@/core/id';
import { dayjs } from '../../format/day';
import { dialogs } from '../../texts/dialogs';
import { TopScreenCover } from '../overlay/ScreenCover';
import { BottomModal } from '../sheet/BottomModal';
import { DateWheels } from './DateWheels';
import { DatePickerEmitter, type PickRequest } from './nativeDatePicker';

/** The one host of iOS's date picker. A new request replaces the open one. */
export function DatePickerProvider() {
  const [open, setOpen] = useState<{ request: PickRequest; key: string } | null>(null);
  useEffect(() => DatePickerEmitter.on('pick', (request) => setOpen({ request, key: generateID() })), []);
  // A sheet of its own for each request: the next one may come while the answer to this one is told.
  return (
    open && (
      <TopScreenCover key={open.key}>
        <DateSheet request={open.request} onClose={() => setOpen(null)} />
      </TopScreenCover>
    )
  );
}

interface Props {
  request: PickRequest;
  onClose: () => void;
}

function DateSheet({ request, onClose }: Props) {
  const [value, setValue] = useState(() => dayjs(request.value));
  const { saveButtonText = dialogs.apply, cancelButtonText = dialogs.cancel, mode } = request.config;
  return (
    <BottomModal
      visible
      label={mode === 'time' ? 'Time' : 'Date'}
      saveButtonText={saveButtonText}
      cancelButtonText={cancelButtonText}
      onSave={() => {
        onClose();
        request.onSave(value);
      }}
      onCancel={onClose}
    >
      <DateWheels mode={mode} value={value} onChange={setValue} />
    </BottomModal>
  );
}
