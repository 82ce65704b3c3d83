/// <reference types="expo/types/metro-require" />
import type { ImageSourcePropType } from 'react-native';
import type { PictureSet } from './pictures.types';

/**
 * Metro resolves the folder while bundling, so a key may be known only at run time.
 */
const appIcons = require.context('../../public/pictures/app-icons');
const brands = require.context('../../public/pictures/brands');

const sets: Record<PictureSet, (key: string) => ImageSourcePropType> = {
  'app-icons': (key) => appIcons<number>(`./${key}.png`),
  // Names in the context are relative to its folder: the key "acme" is looked up as "./acme.webp".
  brands: (key) => brands<number>(`./${key}.webp`),
};

/** Gives a picture by its set and its key. */
export const getPicture = (set: PictureSet, key: string): ImageSourcePropType => sets[set](key);
