import { keepCopy, readPicked } from '../files/copies';
import { locate } from '../http';
import { send } from './send';
import type { FilePart, FormUpload, Transfer } from './types';

async function uploadForm({ url, headers, signal, onProgress, data, files }: FormUpload) {
  const form = new FormData();
  form.append('data', data);
  const append = async ({ name, uri, fileName, type }: FilePart) => {
    const content = await readPicked(uri);
    form.append(name, type ? content.slice(0, content.size, type) : content, fileName);
  };
  for (const file of files) await append(file);
  return send({ method: 'POST', url: locate(url), headers, body: form, signal, onProgress });
}

export const transfer: Transfer = {
  /** A browser has no folders: the path is an address under which the file can be shown. */
  async download({ url, headers, path, signal, onProgress }) {
    const response = await fetch(locate(url), { headers, signal });
    const total = Number(response.headers.get('content-length') ?? 0);
    let done = 0;
    const count = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
      transform(part, out) {
        done += part.length;
        onProgress?.(done, total);
        out.enqueue(part);
      },
    });
    const type = response.headers.get('content-type') ?? '';
    const content = await new Response(response.body?.pipeThrough(count), { headers: { 'content-type': type } }).blob();
    // Pictures are shown from their address, documents are opened by their path.
    if (path !== undefined && response.ok && !type.startsWith('image/')) await keepCopy(path, content);
    // Where no header is needed the address itself will do, also after a reload.
    return { status: response.status, path: headers ? URL.createObjectURL(content) : response.url };
  },
  uploadFile: async ({ method, url, headers, uri, signal, onProgress }) =>
    send({ method, url: locate(url), headers, body: await readPicked(uri), signal, onProgress }),
  uploadForm,
  uploadInBackground: ({ file, ...upload }) => uploadForm({ ...upload, files: [file] }),
};
