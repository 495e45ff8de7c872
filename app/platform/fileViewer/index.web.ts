import { locate, readCopy } from '../files/copies';

/** Kinds that run nothing. Any other is only saved: in a tab it would run as a part of the app. */
const HARMLESS = /^(application\/pdf|text\/plain|(image|audio|video)\/(?!svg))/;

/** What was just picked or fetched has an address in place of a path. */
const isAddress = (path: string) => /^(blob|https?):/.test(path);
async function read(address: string): Promise<Blob | undefined> {
  const response = await fetch(await locate(address));
  return response.ok ? response.blob() : undefined;
}

/** The browser's own viewer is a new tab. */
export async function openFile(path: string, _displayName?: string): Promise<void> {
  const copy = await (isAddress(path) ? read(path) : readCopy(path));
  if (!copy) throw new Error('There is no such file');
  const type = HARMLESS.test(copy.type) ? copy.type : 'application/octet-stream';
  const address = URL.createObjectURL(new Blob([copy], { type }));
  if (!window.open(address, '_blank')) throw new Error('The browser opens no new tab');
}
