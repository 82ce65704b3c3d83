export type Buyer = { email?: string | null; phone?: string | null };

const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/**
 * Returns the token for a search at the tracking service. It requires an order number and the buyer's e-mail or phone
 * number.
 */
export function createWondermentSearchToken(query: string, buyer: Buyer): string | undefined {
  const email = buyer.email?.trim();
  const phone = buyer.phone?.trim();
  if (!query || !(email || phone)) return undefined;
  return toBase64(JSON.stringify({ query, email: email || undefined, phone: phone || undefined }));
}
