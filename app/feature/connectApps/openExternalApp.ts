import { launch } from '@/platform/launcher';
import { canOpenLink, openLink } from '@/platform/links';

const isPackage = (link: string) => link.startsWith('com.');

/** Opens the app behind a link or an Android package, or else the fallback: the page where the app can be had. */
export async function openExternalApp(link: string, fallback?: string): Promise<void> {
  if (isPackage(link)) {
    if (!launch(link) && fallback) await openLink(fallback);
    return;
  }
  const isKnown = !fallback || (await canOpenLink(link).catch(() => false));
  await openLink(isKnown ? link : fallback);
}
