import type { MailComposer } from './types';

/** What was attached, and what the next mail fails with. */
export const mails = { attached: [] as string[], error: null as string | null };

export const mail: MailComposer = {
  compose(attachment) {
    if (mails.error !== null) return Promise.reject(new Error(mails.error));
    mails.attached.push(attachment);
    return Promise.resolve();
  },
};
