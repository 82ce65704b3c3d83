import { logError } from '@/core/logging/console';

/** Ids of the commerce platform: "gid://shopify/Product/7", which also travels as Base64 text. */

const GLOBAL_ID = 'gid://';

type Missing = null | undefined;

/** Any other text is left as it is. */
export function encodeId(id: string): string;
export function encodeId(id: string | Missing): string | Missing;
export function encodeId(id: string | Missing): string | Missing {
  if (!id?.startsWith(GLOBAL_ID)) return id;
  return btoa(String.fromCharCode(...new TextEncoder().encode(id)));
}

/** Any text that is no encoded id is left as it is; an empty one gives nothing. */
export function decodeId(id: string | Missing, isQuiet = false): string | undefined {
  if (!id) return undefined;
  if (id.startsWith(GLOBAL_ID)) return id;
  try {
    const bytes = Uint8Array.from(atob(id), (character) => character.charCodeAt(0));
    const decoded = new TextDecoder().decode(bytes);
    if (decoded.startsWith(GLOBAL_ID)) return decoded;
  } catch (error) {
    if (!isQuiet) logError(error);
  }
  return id;
}

export const extractNumericId = (id: string): string => id.slice(id.lastIndexOf('/') + 1);
