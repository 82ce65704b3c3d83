import type { Base } from '../base/Base';

export async function requireToken(source: Base, message: string): Promise<string> {
  const token = await source.getCustomerToken();
  if (!token) throw new Error(message);
  return token;
}
