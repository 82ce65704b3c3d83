import type { ImageSourcePropType } from 'react-native';
import type { PictureSet } from './pictures.types';

const formats: Record<PictureSet, string> = { 'app-icons': 'png', brands: 'webp' };

/** Gives a picture by its set and its key. The files lie next to the page, so the bundle does not list them. */
export const getPicture = (set: PictureSet, key: string): ImageSourcePropType => ({
  uri: `/pictures/${set}/${key}.${formats[set]}`,
});
