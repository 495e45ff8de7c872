import { useEffect, useState } from 'react';
import { dayjs, type Dayjs } from '../../format/day';
import { appStrings } from '../../texts/appStrings';
import { BottomModal } from '../sheet/BottomModal';
import { DateWheels } from './DateWheels';
import { DatePickerEmitter, type PickRequest } from './nativeDatePicker';

/** The one host of iOS's date picker. A new request replaces the open one. */
export function DatePickerProvider() {
  const [request, setRequest] = useState<PickRequest | null>(null);
  const [value, setValue] = useState<Dayjs>(dayjs);
  useEffect(
    () =>
      DatePickerEmitter.on('pick', (next) => {
        setRequest(next);
        setValue(dayjs(next.value));
      }),
    [],
  );
  if (!request) return null;
  const {
    saveButtonText = appStrings.dialogs.apply,
    cancelButtonText = appStrings.dialogs.cancel,
    mode,
  } = request.config;
  const close = () => setRequest(null);
  return (
    <BottomModal
      visible
      saveButtonText={saveButtonText}
      cancelButtonText={cancelButtonText}
      onSave={() => {
        close();
        request.onSave(value);
      }}
      onCancel={close}
    >
      <DateWheels mode={mode} value={value} onChange={setValue} />
    </BottomModal>
  );
}
