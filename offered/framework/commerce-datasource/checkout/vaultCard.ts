import { isObject } from '@framework/guards/isObject';
import { type HttpClient, withoutRequest } from '@framework/storefront-api/http';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import { isAxiosError } from 'axios';

export type CardInput = {
  number: string;
  holder: string;
  expirationMonth: number;
  expirationYear: number;
  securityCode: string;
};

function readBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Stores a payment card in the shop's vault, and only there. Returns the card's id in the vault. */
export async function vaultCard(http: HttpClient, url: string, card: CardInput): Promise<string> {
  const [firstName = '', lastName = ''] = card.holder.split(' ');
  const request = {
    credit_card: {
      number: card.number,
      first_name: firstName,
      last_name: lastName,
      month: card.expirationMonth,
      year: card.expirationYear,
      verification_value: card.securityCode,
    },
  };
  const response = await http
    .post<string>(url, request, {
      headers: { 'Content-Type': 'application/json' },
      responseType: 'text',
    })
    .catch((error: unknown) => Promise.reject(isAxiosError(error) ? withoutRequest(error) : error));
  const body = readBody(response.data);
  const id = isObject(body) ? body.id : undefined;
  if (typeof id !== 'string') throw new ShopifyAPIError('Unable to tokenize payment', body);
  return id;
}
