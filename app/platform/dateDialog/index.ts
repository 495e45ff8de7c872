import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { OpenDateDialog } from './types';

export const openDateDialog: OpenDateDialog = (mode, value) =>
  new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      mode,
      value,
      is24Hour: false,
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
