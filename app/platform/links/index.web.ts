const isPage = (link: string) => /^https?:/.test(link);

/** A browser knows pages, and no other apps. */
export const canOpenLink = (link: string): Promise<boolean> => Promise.resolve(isPage(link));
export function openLink(link: string): Promise<void> {
  window.open(link, '_blank', 'noopener');
  return Promise.resolve();
}
