/**
 * Returns whether a token that identifies the real app is valid. The local services check only its expiry, not its
 * signature.
 */
export function isValidAppToken(token: string): boolean {
  const [, claims = ''] = token.split('.');
  try {
    return JSON.parse(Buffer.from(claims, 'base64').toString()).exp * 1000 > Date.now();
  } catch {
    return false;
  }
}
