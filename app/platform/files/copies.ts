/** A browser has no folders. What is to be opened again later is kept here under its path, also after a reload. */
const openCopies = () => caches.open('files');
const toAddress = (path: string) => new URL(encodeURI(path), location.origin);

export const keepCopy = async (path: string, content: Blob): Promise<void> =>
  (await openCopies()).put(toAddress(path), new Response(content));

export async function readCopy(path: string): Promise<Blob | undefined> {
  const answer = await (await openCopies()).match(toAddress(path));
  return answer?.blob();
}

const openOutbox = () => caches.open('outbox');
/** Only addresses of the network name what is kept. */
const keyOf = (address: string) => new URL(encodeURIComponent(address), location.origin).href;

/** What was picked has an address that ends with the page: until it is sent, a copy stands for it. */
export async function keepForSending(addresses: readonly string[]): Promise<void> {
  const outbox = await openOutbox();
  const kept = (await outbox.keys()).map(({ url }) => url);
  const wanted = addresses.map(keyOf);
  await Promise.all(kept.filter((url) => !wanted.includes(url)).map((url) => outbox.delete(url)));
  const added = addresses.filter((address) => !kept.includes(keyOf(address)));
  // One that cannot be read holds up no other.
  await Promise.allSettled(added.map(async (address) => outbox.put(keyOf(address), await fetch(address))));
}

/** A picked file, also one of an earlier page that still waits to be sent. */
export async function readPicked(address: string): Promise<Blob> {
  const answer = await fetch(address).catch(async () => (await openOutbox()).match(keyOf(address)));
  if (!answer) throw new Error('The file is gone');
  return answer.blob();
}
