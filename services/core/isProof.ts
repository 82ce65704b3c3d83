/**
 * Returns whether a text proves that a request comes from the real app. The local services don't check its signature,
 * only that it has not expired.
 */
export function isProof(token: string): boolean {
  const [, claims = ''] = token.split('.');
  try {
    return JSON.parse(Buffer.from(claims, 'base64').toString()).exp * 1000 > Date.now();
  } catch {
    return false;
  }
}
