/* Ids of the storefront, such as "gid://shopify/Product/7". They are also sent as Base64. */

const GLOBAL_ID = 'gid://';

type Missing = null | undefined;

/** Returns the plain form of an id, or undefined for other strings, such as handles. */
export function readResourceId(text = ''): string | undefined {
  if (text.startsWith(GLOBAL_ID)) return text;
  try {
    const bytes = Uint8Array.from(atob(text.replace(/\s/g, '')), (character) => character.charCodeAt(0));
    const decoded = new TextDecoder().decode(bytes);
    return decoded.startsWith(GLOBAL_ID) ? decoded : undefined;
  } catch {
    return undefined;
  }
}

export const isResourceId = (text?: string): boolean => readResourceId(text) !== undefined;

/** Returns the plain form of an id, as required by the storefront. Any other text stays unchanged. */
export const decodeId = <T extends string | Missing>(text: T): string | T =>
  readResourceId(text ?? undefined) ?? text;

/** Returns the Base64 form of an id, as required by the loyalty back-end. Any other text stays unchanged. */
export const encodeId = <T extends string | Missing>(text: T): string | T =>
  text?.startsWith(GLOBAL_ID) ? btoa(String.fromCharCode(...new TextEncoder().encode(text))) : text;

/** Converts the number of a product or variant on the shop's website to an id. Other text stays unchanged. */
export const toGlobalId = (kind: 'Product' | 'ProductVariant', text: string): string =>
  /^\d+$/.test(text) ? `${GLOBAL_ID}shopify/${kind}/${text}` : text;

export const extractNumericId = (id: string): string => id.slice(id.lastIndexOf('/') + 1);
