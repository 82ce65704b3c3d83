import { getPicture } from '@platform/pictures';
import type { ImageSourcePropType } from 'react-native';
import { SHOP_BRANDS } from '@/core/enums/brands';
import { brandRows } from '@/core/enums/brands.data';
import { normalizeBrandName } from '@/core/utilities/text';

const logos = brandRows.map(({ key, handle }) => {
  const logoKey = normalizeBrandName(handle);
  return { key, logoKey, logo: getPicture('brands', logoKey) };
});
const logoByKey = new Map(logos.map(({ key, logo }) => [key, logo]));

/**
 * Each brand's logo, under the handle of its collection as `normalizeBrandName` gives it. Members' favourites also name
 * a brand by its own key, or as the shop does. Where two brands claim a name, it is that of the brand whose key it is.
 */
export const brandLogos: Readonly<Record<string, ImageSourcePropType | undefined>> = {
  ...Object.fromEntries(Object.entries(SHOP_BRANDS).map(([key, name]) => [name, logoByKey.get(key)])),
  ...Object.fromEntries(logos.map(({ logoKey, logo }) => [logoKey, logo])),
  ...Object.fromEntries(logoByKey),
  riverlab: logoByKey.get('riverathletic'),
};
