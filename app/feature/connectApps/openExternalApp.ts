import { canOpenLink, openLink } from '@/platform/links';

/** Opens the app behind a link, or else the fallback: the page where the app can be had. */
export async function openExternalApp(link: string, fallback?: string): Promise<void> {
  const isKnown = !fallback || (await canOpenLink(link).catch(() => false));
  await openLink(isKnown ? link : fallback);
}
