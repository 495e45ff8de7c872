import type { MailComposer } from './types';

/** A browser cannot attach files: the user finds this one among the downloads. */
export const mail: MailComposer = {
  compose(attachment) {
    Object.assign(document.createElement('a'), { href: attachment, download: 'photo.jpg' }).click();
    window.open('mailto:', '_self');
    return Promise.resolve();
  },
};
