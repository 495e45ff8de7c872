/** What was opened, and which links no app answers to. */
export const links = { opened: [] as string[], unknown: new Set<string>() };

export const canOpenLink = (link: string): Promise<boolean> => Promise.resolve(!links.unknown.has(link));
export function openLink(link: string): Promise<void> {
  links.opened.push(link);
  return Promise.resolve();
}

/** What starts the app, and who hears of later links. */
export const incoming = { launch: null as string | null, listeners: new Set<(link: string) => void>() };

export const readLaunchLink = (): Promise<string | null> => Promise.resolve(incoming.launch);
export function onLink(listener: (link: string) => void): () => void {
  incoming.listeners.add(listener);
  return () => void incoming.listeners.delete(listener);
}
