const isPage = (link: string) => /^https?:/.test(link);

/** A browser knows pages, and no other apps. */
export const canOpenLink = (link: string): Promise<boolean> => Promise.resolve(isPage(link));
export function openLink(link: string): Promise<void> {
  window.open(link, '_blank', 'noopener');
  return Promise.resolve();
}

/** "?link=quellorand://…" in the address plays a link that starts the app. */
export const readLaunchLink = (): Promise<string | null> =>
  Promise.resolve(new URLSearchParams(location.search).get('link'));

/** `postMessage({ link: 'quellorand://…' })` on the console plays one that opens it later. */
export function onLink(listener: (link: string) => void): () => void {
  const onMessage = ({ origin, data }: MessageEvent<unknown>) => {
    const isOwn = origin === location.origin && typeof data === 'object' && data !== null;
    if (isOwn && 'link' in data && typeof data.link === 'string') listener(data.link);
  };
  addEventListener('message', onMessage);
  return () => removeEventListener('message', onMessage);
}
