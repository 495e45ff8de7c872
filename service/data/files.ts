import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Clock } from './clock';

export const MEDIA_FOLDER = join(__dirname, '..', 'media');
const samples = existsSync(MEDIA_FOLDER) ? readdirSync(MEDIA_FOLDER).sort() : [];

/** Addresses begin so; the app gets them with the service's own address in front. */
export const MEDIA_PATH = '/service/media/';
export const FILES_PATH = '/service/files/';

/** The address of a sample whose name begins so, such as "portrait"; the index goes round. Null when there is none. */
export function sample(start: string, index = 0): string | null {
  const found = samples.filter((name) => name.startsWith(start));
  return found.length > 0 ? `${MEDIA_PATH}${found[index % found.length]}` : null;
}

export interface StoredFile {
  id: number;
  /** What it belongs to, such as "userAttachment" of a user. */
  attachType: string;
  attachTo: number;
  /** Who added it. */
  userID: number;
  fileName: string;
  contentType: string;
  created: string;
  notes: string;
  /** The file with the still of a video. */
  thumbnailID: number | null;
  /** The bytes, or the address of a sample. Null until an announced video has arrived. */
  content: Buffer | string | null;
}

/** A video as profiles, exercises and the welcome video carry it. */
export interface StoredVideo {
  id: number;
  status: 'ready' | 'processing' | 'failed' | 'queued';
  storageType: 'awss3';
  videoUrls: Record<string, string>;
  thumbnailUrls: Record<string, string | null>;
}

/** The service makes no stills: samples stand for them. */
const STILLS: Record<string, string> = { welcomeVideo: 'greeting.png', profileVideo: 'lesson.png' };

export function createFiles(clock: Clock, newID: () => number) {
  const files: StoredFile[] = [];
  const addressOf = ({ id, content }: StoredFile) => (typeof content === 'string' ? content : `${FILES_PATH}${id}`);
  return {
    files,
    addressOf,
    find: (id: number) => files.find((file) => file.id === id),
    add(
      file: Pick<StoredFile, 'attachType' | 'attachTo' | 'userID' | 'contentType' | 'content'> & Partial<StoredFile>,
    ) {
      const added: StoredFile = {
        id: newID(),
        fileName: '',
        notes: '',
        thumbnailID: null,
        created: clock.stamp(),
        ...file,
      };
      files.push(added);
      return added;
    },
    remove(id: number) {
      const place = files.findIndex((file) => file.id === id);
      if (place >= 0) files.splice(place, 1);
    },
    /** What the service makes of an uploaded video. */
    videoOf: (file: StoredFile, status: StoredVideo['status'] = 'ready'): StoredVideo => ({
      id: file.id,
      status,
      storageType: 'awss3',
      videoUrls: { hd: addressOf(file), mobile: addressOf(file) },
      thumbnailUrls: { hd: sample(STILLS[file.attachType] ?? 'squat.png') },
    }),
  };
}
