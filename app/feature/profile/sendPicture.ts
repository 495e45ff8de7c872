import * as User from '@/base/account/selectors';
import { refreshClientList } from '@/feature/clients/actions';
import { uploadProgress } from '@/feature/files/actions';
import type { SendFile } from '@/feature/files/uploadModel';
import { whenSent } from '@/feature/files/whenSent';
import { updateUserProfile } from './actions';

export const sendProfilePicture: SendFile = ({ userid, fileInfo }, store, { fileService }) => {
  const { uri = '', fileName, contentType, attachType = 'profileIcon' } = fileInfo;
  const file = { attachTo: userid, uri, filename: fileName, fileType: contentType, attachType };
  return fileService
    .uploadFile$(file, uploadProgress)
    .pipe(
      whenSent(() => [updateUserProfile(userid), ...(User.isTrainer(store.getState()) ? [refreshClientList()] : [])]),
    );
};
