import { isSuccess, RequestError } from '@/api/httpClient';
import type { RequestService } from '@/api/requestService';
import { files } from '@/platform/files';
import { toAddress, toPath } from '@/platform/files/address';
import { cacheFolder } from '@/platform/folders';
import { transfer } from '@/platform/transfer';

export interface ImageSource {
  uri?: string;
  headers?: Record<string, string>;
  /** Where the picture is kept, in place of the cache's own folder. */
  path?: string;
  /** Names a picture whose address changes from one day to the next. */
  key?: string;
}

const FOLDER = `${cacheFolder}/photos/photos`;

/** Of a few thousand pictures. */
const MOST_BYTES = 300_000_000;

/** Once a run, before any picture is shown from a file: those that were fetched long ago make room. */
let cleaning: Promise<void> | undefined;
const clean = () => (cleaning ??= files.keepNewest(FOLDER, MOST_BYTES).catch(() => undefined));

/** By key: where the picture can be shown from; null while it is fetched, or when that failed. */
const addresses = new Map<string, string | null>();
const downloads = new Map<string, Promise<string>>();
/** Counts how often the cache was emptied: a picture still on its way then must not come back. */
let emptied = 0;

/** A user's own pictures are asked for as all that needs a token. */
let deliver: RequestService['deliver'] = (config, transmit) => transmit(config);

const isNetworkUri = (uri = '') => /^https?:\/\//.test(uri);
const keyOf = ({ key, uri = '' }: ImageSource) => key ?? uri;
const pathOf = async ({ path, ...source }: ImageSource) =>
  path ?? `${FOLDER}/${await files.toFileName(keyOf(source))}.jpg`;

async function fetchPicture(uri: string, source: ImageSource): Promise<string> {
  await clean();
  const path = await pathOf(source);
  if (await files.exists(path)) return toAddress(path);
  addresses.set(keyOf(source), null);
  const before = emptied;
  const request = { url: uri, method: 'GET', headers: source.headers ?? {}, body: {}, timeout: 0 };
  return deliver(request, async (config) => {
    const response = await transfer.download({ url: uri, headers: source.headers && config.headers, path });
    const { status } = response;
    if (!isSuccess(status))
      throw new RequestError(`Unexpected status received ${status}`, config, { data: {}, status, headers: {}, config });
    if (emptied !== before) {
      await files.delete(response.path);
      throw new Error('The pictures were given up');
    }
    return toAddress(response.path);
  });
}

/** Gives the address to show; a local one unchanged. Who asks while the picture is on its way waits for the same. */
async function get(source: ImageSource): Promise<string> {
  const key = keyOf(source);
  const { uri = '' } = source;
  const known = key && addresses.get(key);
  if (known) return known;
  if (!isNetworkUri(uri)) return uri;
  const running = downloads.get(key);
  if (running) return running;
  const download = fetchPicture(uri, source).finally(() => downloads.delete(key));
  downloads.set(key, download);
  const before = emptied;
  const address = await download;
  if (emptied === before) addresses.set(key, address);
  return address;
}

/** Keeps pictures of the network as files, so that each is fetched once. */
export const ImageCache = {
  /** From now on pictures come through this service. */
  connect(service: Pick<RequestService, 'deliver'>): void {
    deliver = service.deliver;
  },
  get,
  isNetworkUri,
  exists: (path: string) => files.exists(path),
  /** What is known of a picture at once; absent when it was not asked for since the start. */
  pick: (key: string) => addresses.get(key),
  /** The next one who asks fetches the picture anew. */
  async invalidate(source: ImageSource): Promise<void> {
    const path = await pathOf(source);
    try {
      if (await files.exists(path)) await files.delete(path);
      addresses.delete(keyOf(source));
    } catch {
      // A file that cannot be deleted is still good to show.
    }
  },
  prefetch:
    (onDone?: (source: ImageSource, address: string) => void, onError?: (error: unknown) => void) =>
    (source: ImageSource): void =>
      void get(source).then(
        (address) => onDone?.(source, address),
        (error) => onError?.(error),
      ),
  /** Of the user who leaves nothing stays, neither files nor what is still on its way. */
  async clear(): Promise<void> {
    emptied++;
    addresses.clear();
    downloads.clear();
    await files.deleteFolder(FOLDER);
  },
  getFileName: (address = '') => toPath(address).slice(`${FOLDER}/`.length),
};
