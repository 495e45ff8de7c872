import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import { toAddress } from '../files/address';
import type { MailComposer } from './types';

export const mail: MailComposer = {
  async compose(attachment) {
    if (!(await isAvailableAsync())) throw new Error('not_available');
    await composeAsync({ attachments: [toAddress(attachment)] });
  },
};
