import { createEmitter } from '@/core/emitter';
import { openDateDialog } from '@/platform/dateDialog';
import { os } from '@/platform/os';
import { dayjs, type DateValue, type Dayjs } from '../../format/day';

export const DATE_MODE = 'date';
export const TIME_MODE = 'time';
export const DATE_TIME_MODE = 'datetime';
/** Between the minutes that can be chosen. */
export const MINUTE_INTERVAL = 15;

export interface PickerConfig {
  mode: typeof DATE_MODE | typeof TIME_MODE | typeof DATE_TIME_MODE;
  /** Android's dialogs have their own buttons. */
  saveButtonText?: string;
  cancelButtonText?: string;
}
export interface PickRequest {
  value: DateValue;
  onSave: (value: Dayjs) => void;
  config: PickerConfig;
}

/** Leads to the one picker of iOS, `DatePickerProvider`. */
export const DatePickerEmitter = createEmitter<{ pick: PickRequest }>();

const withTimeOf = (day: Dayjs, time: Dayjs) => day.startOf('day').hour(time.hour()).minute(time.minute());

function askAndroid({ value, onSave, config }: PickRequest): void {
  const old = dayjs(value);
  const mode = config.mode === TIME_MODE ? TIME_MODE : DATE_MODE;
  openDateDialog(mode, old.toDate()).then(
    (date) => {
      if (!date) return;
      const choice = dayjs(date);
      onSave(mode === TIME_MODE ? withTimeOf(old, choice) : withTimeOf(choice, old));
    },
    (error: { code?: string; message?: string }) =>
      console.warn(`The date dialog didn't open: ${error.code ?? ''} ${error.message ?? ''}`),
  );
}

/**
 * Asks for a day, a time or both, in the phone's own way. Android chooses only the day where both are asked for.
 * Who cancels is not told of.
 */
export function picker(value: DateValue, onSave: (value: Dayjs) => void, config: PickerConfig): void {
  const request: PickRequest = { value, onSave, config };
  if (os === 'ios') DatePickerEmitter.emit('pick', request);
  else askAndroid(request);
}
