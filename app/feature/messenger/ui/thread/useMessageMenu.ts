import { setClipboard } from '@/platform/clipboard';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { messenger } from '@/ui/texts/messenger';
import type { ShownMessage } from '../../shownMessages';

const DOWNLOADED: readonly string[] = ['image/jpeg', 'image/png', 'video/mp4'];

interface Changes {
  /** Of the user's own messages. */
  edit?: (message: ShownMessage) => void;
  remove?: (message: ShownMessage) => void;
  download?: (message: ShownMessage) => void;
}

/** What a long press on a message offers to the user with this id. */
export function useMessageMenu(self: number, { edit, remove, download }: Changes) {
  const showSheet = useActionSheet();
  const texts = messenger.messageOptions;
  return (message: ShownMessage) => {
    const { sender, body, attachment, messageID } = message;
    // One that did not arrive can only be sent again.
    const isOwn = sender.id === self && typeof messageID === 'number';
    const canDownload = DOWNLOADED.includes(attachment?.contentType ?? '');
    buildActionSheet(
      [
        { option: texts.edit, action: () => edit?.(message), hide: !isOwn || !edit },
        {
          option: texts.copy,
          action: () => {
            setClipboard(body);
            InfoBlock.showCopiedBlock();
          },
        },
        { option: texts.download, action: () => download?.(message), hide: !canDownload || !download },
        {
          option: texts.delete,
          action: () => {
            const { text, subtext } = messenger.messageDeleteModal;
            commonAlerts.showDeleteAlert(() => remove?.(message), text, subtext);
          },
          hide: !isOwn || !remove,
        },
        { option: texts.cancel },
      ],
      showSheet,
    )();
  };
}
