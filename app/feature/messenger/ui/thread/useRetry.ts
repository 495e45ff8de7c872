import { useDispatch } from 'react-redux';
import { cancelUpload, retryUpload } from '@/core/actions';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { moreMenu } from '@/ui/texts/moreMenu';
import { uploader as texts } from '@/ui/texts/uploads';
import type { MessengerMessage } from '../../model';
import type { FailedItem } from './rowModel';

type MessageID = MessengerMessage['messageID'];

/** What did not arrive can be sent again or deleted. A file on its way is stopped at once. */
export function useRetry(sendAgain: (messageID: MessageID) => void, remove: (messageID: MessageID) => void) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  return (failed: FailedItem) => {
    const isFile = failed.type === 'file';
    if (isFile && failed.forceCancel) {
      dispatch(cancelUpload(failed.uploaderItem));
      return;
    }
    const retry = () => (isFile ? void dispatch(retryUpload(failed.uploaderItem)) : sendAgain(failed.messageID));
    const drop = () => (isFile ? void dispatch(cancelUpload(failed.uploaderItem)) : remove(failed.messageID));
    buildActionSheet(
      [
        { option: texts.retry, action: retry },
        { option: moreMenu.delete, action: () => commonAlerts.showDeleteAlert(drop, texts.deleteText) },
        { option: moreMenu.cancel },
      ],
      showSheet,
    )();
  };
}
