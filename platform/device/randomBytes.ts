/** Returns cryptographically secure random bytes. */
export function getRandomBytes(length: number): Uint8Array {
  if (!globalThis.crypto?.getRandomValues) throw new Error('Secure randomness unavailable.');
  return crypto.getRandomValues(new Uint8Array(length));
}
