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
 * The brands' logos by the handle of the brand's collection, as `normalizeBrandName` returns it, by the brand's key,
 * and by the shop's name for the brand. If two brands have the same name, the logo belongs to the brand with that key.
 */
export const brandLogos: Readonly<Record<string, ImageSourcePropType | undefined>> = {
  ...Object.fromEntries(Object.entries(SHOP_BRANDS).map(([key, name]) => [name, logoByKey.get(key)])),
  ...Object.fromEntries(logos.map(({ logoKey, logo }) => [logoKey, logo])),
  ...Object.fromEntries(logoByKey),
  riverlab: logoByKey.get('riverathletic'),
};
