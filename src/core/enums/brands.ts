import { brandRows } from './brands.data';

/** The handle of each brand's collection, by brand key. "Riverlab" is a line of River Athletic, not a brand. */
export const BRANDS_LINK_MAP: Readonly<Record<string, string>> = Object.fromEntries([
  ...brandRows.map(({ key, handle }) => [key, handle] as const),
  ['riverlab', 'riverlab'],
]);
