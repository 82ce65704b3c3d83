import { getImage } from '@platform/media/images';
import type { ImageSourcePropType } from 'react-native';
import { iconKeysByFileKey } from './appIcons.data';

const fileKeys = new Map(
  Object.entries(iconKeysByFileKey).flatMap(([fileKey, iconKey]) =>
    iconKey === undefined ? [] : [[iconKey, fileKey] as const],
  ),
);

/** Returns the file key for the icon of an offer. The launcher icon has the same name. */
export const iconKeyToFileKey = (iconKey?: string): string | undefined =>
  iconKey === undefined ? undefined : fileKeys.get(iconKey);

export const appIcons = (fileKey?: string): ImageSourcePropType | undefined =>
  fileKey && Object.hasOwn(iconKeysByFileKey, fileKey) ? getImage('app-icons', fileKey) : undefined;
