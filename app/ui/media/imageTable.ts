import type { ImageSourcePropType } from 'react-native';

/** Gives the pictures of a table their type, which `require` doesn't know, and keeps its keys. */
export const imageTable = <Key extends string>(images: Record<Key, ImageSourcePropType>) => images;
