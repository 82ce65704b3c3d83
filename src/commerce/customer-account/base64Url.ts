import type { Predicate } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';

export const bytesToBase64Url = (bytes: Uint8Array): string =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replace(/=+$/, '');

/** Decodes Base64url. Throws for any other text. */
export function base64UrlToBytes(text: string): Uint8Array {
  const base64 = text.replaceAll('-', '+').replaceAll('_', '/');
  const padded = base64.padEnd(Math.ceil(base64.length / 4) * 4, '=');
  return Uint8Array.from(atob(padded), (character) => character.charCodeAt(0));
}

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
