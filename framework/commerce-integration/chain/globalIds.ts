import { readResourceId } from '@framework/storefront-api/ids';

/** Distinguishes a global id from a handle. The storefront finds records by either. */
export function byIdOrHandle(text: string): { id: string } | { handle: string } {
  const id = readResourceId(text);
  return id ? { id } : { handle: text };
}
