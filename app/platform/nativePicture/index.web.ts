import type { ImageSourcePropType } from 'react-native';
import type { NativePicture } from './types';

const samples: Record<NativePicture, ImageSourcePropType> = {
  qrva_splash: require('@/assets/images/identity/qrva_splash.png'),
  qrva_tall_logo: require('@/assets/images/identity/qrva_tall_logo.png'),
  qrva_mobile_top_bar: require('@/assets/images/identity/qrva_mobile_top_bar.png'),
};

/** The browser plays the app of a sample business. */
export const nativePicture = (name: NativePicture): ImageSourcePropType => samples[name];
