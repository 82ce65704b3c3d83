import type { ImageSourcePropType } from 'react-native';
import type { PictureSet } from './pictures.types';

const formats: Record<PictureSet, string> = { 'app-icons': 'png', brands: 'webp' };

/** A picture of a set, by its key. They lie beside the page, so the bundle need not list them. */
export const getPicture = (set: PictureSet, key: string): ImageSourcePropType => ({
  uri: `/pictures/${set}/${key}.${formats[set]}`,
});
