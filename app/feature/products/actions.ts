import { createAction } from '@reduxjs/toolkit';
import type { ThreadInfo } from '@/feature/messenger/model';

/** Opens the page on which a trainer offers products in a thread, or in a message that is still to be sent. */
export const openProductShareScreen = createAction(
  'OPEN_PRODUCT_SHARE_SCREEN',
  (
    senderID?: number,
    threadInfo?: ThreadInfo,
    messageSendType?: 'single' | 'group',
    selectedClients?: { id: number }[],
    mentionsAvailable?: boolean,
    isGroupAdmin?: boolean,
  ) => ({ payload: { senderID, threadInfo, messageSendType, selectedClients, mentionsAvailable, isGroupAdmin } }),
);

/** Opens what the signed-in client has bought. */
export const openViewProductScreen = createAction('OPEN_VIEW_PRODUCT_SCREEN');
