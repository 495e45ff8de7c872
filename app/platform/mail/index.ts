import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import { toAddress } from '../files/address';
import type { MailComposer } from './types';

/** Android lends the mail program only what lies in the app's own folders. */
export const mail: MailComposer = {
  async compose(attachment) {
    if (!(await isAvailableAsync())) throw new Error('not_available');
    await composeAsync({ attachments: [toAddress(attachment)] });
  },
};
