import type { PictureApp, Sharing } from './types';

/** What was shared, and which apps are there. */
export const shared = {
  sheets: [] as string[],
  sent: [] as [PictureApp, string][],
  saved: [] as string[],
  apps: new Set<PictureApp>(),
};

export const sharing: Sharing = {
  capture: () => Promise.resolve('file:///summary.png'),
  openSheet(uri) {
    shared.sheets.push(uri);
    return Promise.resolve();
  },
  isInstalled: (app) => Promise.resolve(shared.apps.has(app)),
  sendTo(app, uri) {
    shared.sent.push([app, uri]);
    return Promise.resolve();
  },
  sendLink(link) {
    if (!shared.apps.has('facebook')) return Promise.reject(new Error('Facebook is not installed'));
    shared.sent.push(['facebook', link]);
    return Promise.resolve();
  },
  saveToPhotos(uri) {
    shared.saved.push(uri);
    return Promise.resolve(`saved:${uri}`);
  },
};
