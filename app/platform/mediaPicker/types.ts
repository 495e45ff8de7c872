export interface PickerOptions {
  mediaType: 'photo' | 'video' | 'mixed';
  /** A larger picture is made smaller until it fits; in pixels. */
  maxWidth?: number;
  maxHeight?: number;
  /** Of a picture that is written anew, from 0 to 1. */
  quality?: number;
  /** Of a video. */
  videoQuality?: 'medium' | 'high';
  /** Of a video, in seconds. */
  durationLimit?: number;
}

export interface PickedMedia {
  uri: string;
  /** The same file as a plain path. */
  path: string;
  fileName: string;
  /** Such as "image/jpeg". */
  type: string;
  /** In bytes. */
  fileSize: number;
  /** In pixels. */
  width: number;
  height: number;
}

/** Lets the user choose one file of the phone's photos and videos. Null: none was chosen. */
export type PickMedia = (options: PickerOptions) => Promise<PickedMedia | null>;

/** The size at which a picture fits; null when it does already. */
export function fitInto(
  { width, height }: { width: number; height: number },
  { maxWidth = Infinity, maxHeight = Infinity }: PickerOptions,
): { width: number; height: number } | null {
  const scale = Math.min(maxWidth / width, maxHeight / height);
  return scale < 1 ? { width: Math.round(width * scale), height: Math.round(height * scale) } : null;
}
