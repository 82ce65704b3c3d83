import type { Base } from '../base/Base';

export async function requireToken(source: Base, failure: string): Promise<string> {
  const token = await source.getCustomerToken();
  if (!token) throw new Error(failure);
  return token;
}
