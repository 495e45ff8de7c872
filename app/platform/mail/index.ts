import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import type { MailComposer } from './types';

export const mail: MailComposer = {
  async compose(attachment) {
    if (!(await isAvailableAsync())) throw new Error('not_available');
    await composeAsync({ attachments: [attachment.startsWith('/') ? `file://${attachment}` : attachment] });
  },
};
