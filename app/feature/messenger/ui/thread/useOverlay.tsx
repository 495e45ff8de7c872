import { useState } from 'react';
import { PageModal } from '@/ui/components/overlay/PageModal';
import type { ShownMessage } from '../../shownMessages';
import { MessageOverlay, type OverlayType } from '../reactions/MessageOverlay';

/** Shows over the thread who has reacted to a message, or how far its video is. */
export function useOverlay() {
  const [{ type, item }, setShown] = useState<{ type: OverlayType; item?: ShownMessage }>({ type: 'reactionView' });
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return {
    open: (kind: OverlayType, message: ShownMessage) => {
      setShown({ type: kind, item: message });
      setOpen(true);
    },
    overlay: (
      <PageModal
        isFading
        label={type === 'reactionView' ? 'Reactions' : 'Download'}
        visible={isOpen}
        onRequestClose={close}
      >
        <MessageOverlay type={type} item={item} attachmentId={item?.attachment?.id} modalClose={close} />
      </PageModal>
    ),
  };
}
