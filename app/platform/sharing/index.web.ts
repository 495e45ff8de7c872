import type { Sharing } from './types';

const NAME = 'summary.png';

/** Without a name the browser takes the address's own. */
const save = (uri: string, name = '') =>
  Object.assign(document.createElement('a'), { href: uri, download: name }).click();

const refuse = () => Promise.reject(new Error('A browser knows no other apps'));

export const sharing: Sharing = {
  /** A view of React Native is an element here. */
  async capture(view, format = 'png') {
    const { default: draw } = await import('html2canvas-pro');
    const canvas = await draw(view as unknown as HTMLElement, { logging: false });
    return format === 'png' ? canvas.toDataURL('image/png') : canvas.toDataURL('image/jpeg', 0.8);
  },
  async openSheet(uri) {
    const file = new File([await (await fetch(uri)).blob()], NAME, { type: 'image/png' });
    if (navigator.canShare?.({ files: [file] })) return navigator.share({ files: [file] });
    save(uri, NAME);
  },
  isInstalled: () => Promise.resolve(false),
  sendTo: refuse,
  sendLink: refuse,
  saveToPhotos(uri) {
    save(uri);
    return Promise.resolve(uri);
  },
};
