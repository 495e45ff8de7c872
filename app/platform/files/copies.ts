import { FileGoneError } from './gone';

/** A browser has no folders. What is to be opened again later is kept here under its path, also after a reload. */
const openCopies = () => caches.open('files');
const toAddress = (path: string) => new URL(encodeURI(path), location.origin);

export const keepCopy = async (path: string, content: Blob): Promise<void> =>
  (await openCopies()).put(toAddress(path), new Response(content));

export async function readCopy(path: string): Promise<Blob | undefined> {
  const answer = await (await openCopies()).match(toAddress(path));
  return answer?.blob();
}

const openPicked = () => caches.open('picked');
/** Only addresses of the network name what is kept. */
const keyOf = (address: string) => new URL(encodeURIComponent(address), location.origin).href;

/** What was picked has an address that ends with the page: from then on a copy stands for it. */
export async function keepPicked(addresses: readonly string[]): Promise<void> {
  const copies = await openPicked();
  const kept = (await copies.keys()).map(({ url }) => url);
  const wanted = addresses.map(keyOf);
  await Promise.all(kept.filter((url) => !wanted.includes(url)).map((url) => copies.delete(url)));
  const added = addresses.filter((address) => !kept.includes(keyOf(address)));
  // One that cannot be read holds up no other.
  await Promise.allSettled(added.map(async (address) => copies.put(keyOf(address), await fetch(address))));
}

/** An address that this page can read. */
export async function locate(address: string): Promise<string> {
  const canRead = () =>
    fetch(address).then(
      () => true,
      () => false,
    );
  if (!address.startsWith('blob:') || (await canRead())) return address;
  const copy = await (await openPicked()).match(keyOf(address));
  if (!copy) throw new FileGoneError();
  return URL.createObjectURL(await copy.blob());
}

export const readPicked = async (address: string): Promise<Blob> => (await fetch(await locate(address))).blob();
