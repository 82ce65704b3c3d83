import { brandRows } from './brands.data';

/** The brands that the retailer sells, by their keys. */
export const BRANDS: Readonly<Record<string, string>> = Object.fromEntries(
  brandRows.map(({ key }) => [key, key]),
);

/** This brand is missing from `BRANDS_LINK_MAP`: its collection's handle is the brand's own key. */
const UNMAPPED_BRAND = 'tarn';

/** The handle of each brand's collection, by brand key. "Riverlab" is a line of River Athletic, not a brand. */
export const BRANDS_LINK_MAP: Readonly<Record<string, string>> = Object.fromEntries([
  ...brandRows.filter(({ key }) => key !== UNMAPPED_BRAND).map(({ key, handle }) => [key, handle] as const),
  ['riverlab', 'riverlab'],
]);

/** The shop's name of each brand, by brand key. Most are the key itself. */
export const SHOP_BRANDS = Object.freeze({
  ...BRANDS,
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
});
