import type { Action } from '@/base/effects/epic';
import { attachmentsInView } from '@/navigation/overlays';
import type { RootState } from '@/root/types';
import { convertToUtc } from '@/ui/format/datetime';
import { dayjs } from '@/ui/format/day';
import { getAttachmentList, saveList, uploadProgress } from './actions';
import type { SendFile, UploadFileInfo } from './uploadModel';
import { whenSent } from './whenSent';

/**
 * What has just arrived stands among the others at once; then the list follows as the service has it. One that is not on
 * screen does so when it is opened.
 */
function listArrived(state: RootState, attachTo: number, file: UploadFileInfo, id: number): Action[] {
  const files = state.userAttachment[attachTo];
  const reload = attachmentsInView(state) === attachTo ? [getAttachmentList(attachTo)] : [];
  if (!files || id === 0) return reload;
  const { userID = 0, fileName = '', contentType = '' } = file;
  const arrived = { id, userID, fileName, contentType, created: convertToUtc(dayjs()) };
  return [saveList(attachTo, [arrived, ...files.filter((other) => other.id !== id)]), ...reload];
}

/** A client's file. */
export const sendAttachment: SendFile = ({ fileInfo }, store, { fileService }) => {
  const { attachTo = null, uri = '', fileName = '', contentType = '', attachType = '' } = fileInfo;
  return fileService
    .uploadFile$({ attachTo, uri, filename: fileName, fileType: contentType, attachType }, uploadProgress)
    .pipe(whenSent(({ id }) => (attachTo === null ? [] : listArrived(store.getState(), attachTo, fileInfo, id))));
};
