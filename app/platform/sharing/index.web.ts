import type { Sharing } from './types';

const NAME = 'summary.png';

const refuse = () => Promise.reject(new Error('A browser knows no other apps'));

export const sharing: Sharing = {
  /** A view of React Native is an element here. */
  async capture(view) {
    const { default: draw } = await import('html2canvas-pro');
    const canvas = await draw(view as unknown as HTMLElement, { logging: false });
    return canvas.toDataURL('image/png');
  },
  async openSheet(uri) {
    const file = new File([await (await fetch(uri)).blob()], NAME, { type: 'image/png' });
    if (navigator.canShare?.({ files: [file] })) return navigator.share({ files: [file] });
    const link = Object.assign(document.createElement('a'), { href: uri, download: NAME });
    link.click();
  },
  isInstalled: () => Promise.resolve(false),
  sendTo: refuse,
  sendLink: refuse,
  saveToPhotos: (uri) => Promise.resolve(uri),
};
