/** What was opened, and which links no app answers to. */
export const links = { opened: [] as string[], unknown: new Set<string>() };

export const canOpenLink = (link: string): Promise<boolean> => Promise.resolve(!links.unknown.has(link));
export function openLink(link: string): Promise<void> {
  links.opened.push(link);
  return Promise.resolve();
}
