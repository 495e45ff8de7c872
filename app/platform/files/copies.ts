/** A browser has no folders. What is to be opened again later is kept here under its path, also after a reload. */
const openCopies = () => caches.open('files');
const toAddress = (path: string) => new URL(encodeURI(path), location.origin);

export const keepCopy = async (path: string, content: Blob): Promise<void> =>
  (await openCopies()).put(toAddress(path), new Response(content));

export async function readCopy(path: string): Promise<Blob | undefined> {
  const answer = await (await openCopies()).match(toAddress(path));
  return answer?.blob();
}
