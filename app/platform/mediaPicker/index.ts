import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  launchImageLibraryAsync,
  UIImagePickerControllerQualityType,
  type ImagePickerAsset,
  type MediaType,
} from 'expo-image-picker';
import { toPath } from '../files/address';
import { fitInto, type PickedMedia, type PickerOptions, type PickMedia } from './types';

const KINDS: Record<PickerOptions['mediaType'], MediaType[]> = {
  photo: ['images'],
  video: ['videos'],
  mixed: ['images', 'videos'],
};

async function shrink(asset: ImagePickerAsset, options: PickerOptions): Promise<ImagePickerAsset> {
  const size = fitInto(asset, options);
  if (!size) return asset;
  const picture = await ImageManipulator.manipulate(asset.uri).resize(size).renderAsync();
  const saved = await picture.saveAsync({ compress: options.quality ?? 1, format: SaveFormat.JPEG });
  return { ...asset, ...saved, mimeType: 'image/jpeg', fileSize: new File(saved.uri).size };
}

const describe = ({ uri, fileName, mimeType, fileSize, width, height }: ImagePickerAsset): PickedMedia => ({
  uri,
  path: toPath(uri),
  fileName: fileName ?? uri.slice(uri.lastIndexOf('/') + 1),
  type: mimeType ?? '',
  fileSize: fileSize ?? new File(uri).size,
  width,
  height,
});

export const pickMedia: PickMedia = async (options) => {
  const { mediaType, quality = 1, videoQuality, durationLimit } = options;
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: KINDS[mediaType],
    quality,
    videoQuality: UIImagePickerControllerQualityType[videoQuality === 'medium' ? 'Medium' : 'High'],
    videoMaxDuration: durationLimit ?? 0,
  });
  const [asset] = assets ?? [];
  if (!asset) return null;
  return describe(asset.type === 'video' ? asset : await shrink(asset, options));
};
