import { getImage } from '@platform/media/images';
import type { ImageSourcePropType } from 'react-native';
import { brandRows } from '@/core/enums/brands.data';
import { normalizeBrandName } from '@/core/utilities/text';

/** The shop's names of some brands, by brand key. Those of the others are their keys. */
export const SHOP_BRANDS = {
  atelierfontane: 'fontane',
  bellweathermens: 'bellweather',
  dawnpatrolgoods: 'dawnpatrol',
  eirasund: 'eira',
  falkoutdoor: 'falk',
  halfmoonsupply: 'halfmoon',
  hoshidenim: 'hoshi',
  junarakawa: 'arakawa',
  lysmarchand: 'lys',
  merceroptical: 'maisonverel',
  ottolinegrey: 'ottoline',
  pacelaboratory: 'pacelab',
  softmachineclub: 'softmachine',
  tesselfootwear: 'tessel',
};

/** The files are 168 by 112 pixels, three times their size on the screen. */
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
