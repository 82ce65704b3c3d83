import type { ImageSourcePropType } from 'react-native';
import type { ImageFolder } from './images.types';

const formats: Record<ImageFolder, string> = { 'app-icons': 'png', brands: 'webp' };

/** Returns an image by its folder and key. The files are served next to the page, so the bundle does not list them. */
export const getImage = (folder: ImageFolder, key: string): ImageSourcePropType => ({
  uri: `/pictures/${folder}/${key}.${formats[folder]}`,
});
