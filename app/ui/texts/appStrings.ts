import {
  addPicker,
  dailyItemStatus,
  datePicker,
  dialogs,
  moveItem,
  navbar,
  permission,
  selectPicker,
  session,
} from './dialogs';
import { moreMenu as moreMenuRows, paymentInfo } from './moreMenu';
import { defaultConnectionNullScreen, nullScreen } from './nullScreens';
import { cameraControls, flashControls, processingVideo, upload, uploader, videoWorkoutNullScreen } from './uploads';

const moreMenu = { ...paymentInfo, ...moreMenuRows } as const;

/** Every text of the app, by section. Some sections start as a copy of others; what is given later wins. */
export const appStrings = {
  dialogs,
  navbar,
  moreMenu,
  paymentInfo,
  permission,
  defaultConnectionNullScreen,
  nullScreen: {
    ...nullScreen,
    connection: defaultConnectionNullScreen,
    dash: defaultConnectionNullScreen,
    plans: defaultConnectionNullScreen,
    calendar: defaultConnectionNullScreen,
  },
  session,
  dailyItemStatus,
  moveItem,
  datePicker,
  addPicker: { ...datePicker, ...addPicker },
  selectPicker: { ...datePicker, ...selectPicker },
  upload,
  uploader,
  processingVideo,
  videoWorkoutNullScreen,
  cameraControls,
  flashControls,
} as const;
