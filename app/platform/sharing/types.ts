import type { View } from 'react-native';

/** Apps that take a picture directly. */
export type PictureApp = 'facebook' | 'instagram';

export interface Sharing {
  /** A picture of what a view shows: its address on this device. Photos are much smaller as "jpg". */
  capture(view: View, format?: 'png' | 'jpg'): Promise<string>;
  /** The phone's own choice of where a picture goes. Nothing tells whether it went. */
  openSheet(uri: string): Promise<void>;
  /** Whether the app is on this phone. */
  isInstalled(app: PictureApp): Promise<boolean>;
  sendTo(app: PictureApp, uri: string): Promise<void>;
  /** Opens Facebook's own dialog with a link; fails where the app is missing. */
  sendLink(link: string, text: string): Promise<void>;
  /** Adds a picture or a video to the user's photos, and gives its address there. The permission "photo" comes first. */
  saveToPhotos(uri: string): Promise<string>;
}
