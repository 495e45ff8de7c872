import type { ImageSourcePropType } from 'react-native';
import type { NativePicture } from './types';

export const nativePicture = (name: NativePicture): ImageSourcePropType => ({ uri: name });
