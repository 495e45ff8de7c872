import { Image } from 'react-native';
import type { IconProps } from './types';

/** A small picture in one colour. */
export const Icon = ({ source, color, style }: IconProps) => (
  <Image source={source} tintColor={color} resizeMode="contain" style={style} />
);
