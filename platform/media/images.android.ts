/// <reference types="expo/types/metro-require" />
import type { ImageSourcePropType } from 'react-native';
import type { ImageSet } from './images.types';

const appIcons = require.context('../../public/pictures/app-icons');
const brands = require.context('../../public/pictures/brands');

const sets: Record<ImageSet, (key: string) => ImageSourcePropType> = {
  'app-icons': (key) => appIcons<number>(`./${key}.png`),
  brands: (key) => brands<number>(`./${key}.webp`),
};

export const getImage = (set: ImageSet, key: string): ImageSourcePropType => sets[set](key);
