import { Asset } from 'expo-media-library';
import Share, { Social } from 'react-native-share';
import { captureRef } from 'react-native-view-shot';
import { canOpenLink } from '../links';
import type { Sharing } from './types';

const LINKS = { facebook: 'fb://', instagram: 'instagram://' } as const;
const TARGETS = { facebook: Social.Facebook, instagram: Social.Instagram } as const;

export const sharing: Sharing = {
  capture: (view, format = 'png') => captureRef(view, { format, quality: 0.8 }),
  async openSheet(uri) {
    await Share.open({ url: uri, type: 'image/png', failOnCancel: false });
  },
  isInstalled: (app) => canOpenLink(LINKS[app]),
  async sendTo(app, uri) {
    await Share.shareSingle({ social: TARGETS[app], url: uri, type: 'image/png' });
  },
  async sendLink(link, text) {
    if (!(await canOpenLink(LINKS.facebook))) throw new Error('Facebook is not installed');
    await Share.shareSingle({ social: Social.Facebook, url: link, message: text });
  },
  async saveToPhotos(uri) {
    const { id } = await Asset.create(uri);
    return id;
  },
};
