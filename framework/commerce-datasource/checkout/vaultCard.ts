import type { HttpClient } from '@framework/storefront-api/http';
import { isAxiosError } from 'axios';
import { ShopifyAPIError } from '../records/ShopifyAPIError';

export type CardInput = {
  number: string;
  holder: string;
  expirationMonth: number;
  expirationYear: number;
  securityCode: string;
};

/** The failure without the request, which holds the card. */
function withoutCard(error: unknown): unknown {
  if (!isAxiosError(error)) return error;
  const { config, response } = error;
  return Object.assign(error, {
    config: { method: config?.method, url: config?.url },
    request: undefined,
    response: response && { status: response.status, data: response.data },
  });
}

/** Interceptors may have read the bytes already. */
function readBody(body: ArrayBuffer | string): unknown {
  const text = typeof body === 'string' ? body : new TextDecoder().decode(body);
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

const hasId = (value: unknown): value is { id: string } =>
  typeof value === 'object' && value !== null && 'id' in value && typeof value.id === 'string';

/** Gives the shop's vault the card, and the id that stands for it from then on. The card is kept nowhere else. */
export async function vaultCard(http: HttpClient, address: string, card: CardInput): Promise<string> {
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
    .post<ArrayBuffer | string>(address, request, {
      headers: { 'Content-Type': 'application/json' },
      responseType: 'arraybuffer',
    })
    .catch((error: unknown) => Promise.reject(withoutCard(error)));
  const answer = readBody(response.data);
  if (!hasId(answer)) throw new ShopifyAPIError('Unable to tokenize payment', answer);
  return answer.id;
}
