import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { type Guarded, g } from '@/core/guards/g';

const isEvent = g.object({
  date: g.string().maybe(),
  details: g.string().maybe(),
  locationDisplay: g.string().maybe(),
});

const isLineItem = g.object({
  lineItemId: g.string().maybe(),
  productImage: g.string().maybe(),
  productName: g.string().maybe(),
  variantName: g.string().maybe(),
});

const isShipment = g.object({
  events: g.array(isEvent).maybe(),
  lineItems: g.array(isLineItem).maybe(),
});

const isWondermentOrder = g.object({ shipments: g.array(isShipment).maybe() });

export type WondermentShipmentEvent = Guarded<typeof isEvent>;
export type WondermentShipment = Guarded<typeof isShipment>;
export type WondermentOrder = Guarded<typeof isWondermentOrder>;
export type StoreKind = keyof typeof env.dataSource.wonderment;

const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** Returns the token for a search at the tracking service. It requires an order number and the buyer's e-mail. */
export function createWondermentSearchToken(query: string, buyerEmail?: string | null): string | undefined {
  const email = buyerEmail?.trim();
  return query && email ? toBase64(JSON.stringify({ query, email })) : undefined;
}

type Search = { buyerEmail?: string | null; orderNumber: string; region: RegionCode; store: StoreKind };

/** Requests an order's shipments. Each store of each region has its own account at the tracking service. */
export async function fetchWondermentOrder(search: Search): Promise<WondermentOrder> {
  const { buyerEmail, orderNumber, region, store } = search;
  const { accessToken, baseUrl } = env.dataSource.wonderment[store][region];
  const client = createHttpClient({
    baseURL: baseUrl,
    // Short, since the shopper is already looking at the order.
    timeout: 8 * ONE_SECOND_IN_MS,
    headers: { 'X-Wonderment-Access-Token': accessToken },
  });
  const { data } = await client.get<unknown>(`/shipments/search/${orderNumber}`, {
    params: { t: createWondermentSearchToken(orderNumber, buyerEmail) },
  });
  if (isWondermentOrder(data)) return data;
  throw new Error('The tracking service returned no shipments.');
}
