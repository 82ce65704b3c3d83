import type { Predicate } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { base64UrlToBytes } from './base64Url';

/** Decodes a part of a token. Returns undefined if it is invalid. */
export function decodeTokenPart(part: string): Uint8Array | undefined {
  try {
    return base64UrlToBytes(part);
  } catch {
    return undefined;
  }
}

export const parseBase64UrlJson = <T>(part: string, guard: Predicate<T>): T | undefined =>
  parseJSON(new TextDecoder().decode(decodeTokenPart(part)), guard, { ignoreError: true });
