/// <reference types="expo/types/metro-require" />
import type { ImageSourcePropType } from 'react-native';
import type { ImageFolder } from './images.types';

const appIcons = require.context('../../public/pictures/app-icons');
const brands = require.context('../../public/pictures/brands');

const imageGetters: Record<ImageFolder, (key: string) => ImageSourcePropType> = {
  'app-icons': (key) => appIcons<number>(`./${key}.png`),
  brands: (key) => brands<number>(`./${key}.webp`),
};

export const getImage = (folder: ImageFolder, key: string): ImageSourcePropType => imageGetters[folder](key);
