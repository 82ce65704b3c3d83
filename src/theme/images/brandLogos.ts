import { getImage } from '@platform/media/images';
import type { ImageSourcePropType } from 'react-native';
import { SHOP_BRANDS } from '@/core/enums/brands';
import { brandRows } from '@/core/enums/brands.data';
import { normalizeBrandName } from '@/core/utilities/text';

const logos = brandRows.map(({ key, handle }) => {
  const logoKey = normalizeBrandName(handle);
  return { key, logoKey, logo: getImage('brands', logoKey) };
});
const logoByKey = new Map(logos.map(({ key, logo }) => [key, logo]));

/**
 * The brands' logos, by the brand's key, by the shop's name for it, and by its collection's handle in the form of
 * `normalizeBrandName`. If such a name is also the key of another brand, the logo is that of the other brand.
 */
export const brandLogos: Readonly<Record<string, ImageSourcePropType | undefined>> = {
  ...Object.fromEntries(Object.entries(SHOP_BRANDS).map(([key, name]) => [name, logoByKey.get(key)])),
  ...Object.fromEntries(logos.map(({ logoKey, logo }) => [logoKey, logo])),
  ...Object.fromEntries(logoByKey),
  // A line of River Athletic, not a brand.
  riverlab: logoByKey.get('riverathletic'),
};
