/** Ids of the commerce platform: "gid://shopify/Product/7", which also travels as Base64 text. */

const GLOBAL_ID = 'gid://';

type Missing = null | undefined;

/** The plain form of an id; nothing when the text is none, but a handle, say. */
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

/** The plain form, which the storefront takes; any other text is left as it is. */
export const decodeId = <T extends string | Missing>(text: T): string | T =>
  readResourceId(text ?? undefined) ?? text;

/** The form that the back-end takes; any other text is left as it is. */
export const encodeId = <T extends string | Missing>(text: T): string | T =>
  text?.startsWith(GLOBAL_ID) ? btoa(String.fromCharCode(...new TextEncoder().encode(text))) : text;

export const extractNumericId = (id: string): string => id.slice(id.lastIndexOf('/') + 1);
