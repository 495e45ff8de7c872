/*
 * Opens the native cropper for a picture and gives its result as an address with a content type.
 * Whatever fails on the way, finding the file included, ends as null.
 */
import { openCropper } from 'react-native-image-crop-picker';
import { crashReporter } from '../crashReporter';
import { files } from '../files';
import { toAddress } from '../files/address';
import type { CropPicture } from './types';

const wasCancelled = (error: unknown) => (error as { code?: unknown } | null)?.code === 'E_PICKER_CANCELLED';

export const cropPicture: CropPicture = async (uri, pixels) => {
  try {
    const { path, mime } = await openCropper({
      path: await files.locate(uri),
      width: pixels,
      height: pixels,
      mediaType: 'photo',
      cropping: true,
      cropperCircleOverlay: true,
      showCropGuidelines: false,
      hideBottomControls: true,
      enableRotationGesture: true,
    });
    return { uri: toAddress(path), contentType: mime };
  } catch (error) {
    // Leaving the cropper arrives as a rejection too, but is an ordinary answer and not worth a
    // report.
    if (!wasCancelled(error)) crashReporter.recordError(error);
    return null;
  }
};
