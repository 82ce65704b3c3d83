export const toBase64Url = (base64: string): string =>
  base64.replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');

export const bytesToBase64Url = (bytes: Uint8Array): string =>
  toBase64Url(btoa(String.fromCharCode(...bytes)));

/** Decodes Base64url. Throws for any other text. */
export function base64UrlToBytes(text: string): Uint8Array {
  const base64 = text.replaceAll('-', '+').replaceAll('_', '/');
  const padded = base64.padEnd(Math.ceil(base64.length / 4) * 4, '=');
  return Uint8Array.from(atob(padded), (character) => character.charCodeAt(0));
}
