import { getImage } from '@platform/media/images';
import type { ImageSourcePropType } from 'react-native';
import { offerKeysByIconName } from './appIcons.data';

const iconNames = new Map(
  Object.entries(offerKeysByIconName).flatMap(([fileKey, iconKey]) =>
    iconKey === undefined ? [] : [[iconKey, fileKey] as const],
  ),
);

/** Returns the name of an icon's image and launcher icon, by the key of its offer (`fileKey` at the back-end). */
export const getAppIconName = (iconKey?: string): string | undefined =>
  iconKey === undefined ? undefined : iconNames.get(iconKey);

export const appIcons = (fileKey?: string): ImageSourcePropType | undefined =>
  fileKey && Object.hasOwn(offerKeysByIconName, fileKey) ? getImage('app-icons', fileKey) : undefined;
