import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { type Guarded, g } from '@/core/guards/g';
import { removeNonAlphaNumeric } from '@/core/utilities/text';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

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
async function fetchWondermentOrder(search: Search): Promise<WondermentOrder> {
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

type Order = { orderNumber: string; region?: RegionCode; store?: StoreKind };
type BoughtOrder = Order & { buyer: VoskCustomer | null | undefined };

/** The key contains the buyer's ID, so that customers of the same device never see each other's parcels. */
const wondermentOrderQuery = defineQuery(({ buyer, orderNumber, region, store }: BoughtOrder) => ({
  key: ['wonderment', 'orders', orderNumber, buyer?.id ?? '', region ?? '', store ?? ''],
  fetch: async () =>
    orderNumber && region && store
      ? fetchWondermentOrder({ buyerEmail: buyer?.email, orderNumber, region, store })
      : null,
}));

/** Loads the shipments of an order. The tracking service requires the buyer's e-mail, so the member is loaded first. */
export function useWondermentOrderQuery({ orderNumber, region, store }: Order) {
  const isStoreKnown = region !== undefined && store !== undefined;
  const membership = useVoskCustomerQuery({ enabled: isStoreKnown });
  const order = { buyer: membership.data, orderNumber: removeNonAlphaNumeric(orderNumber), region, store };
  return useDefinedQuery(wondermentOrderQuery(order), { enabled: isStoreKnown && !membership.isLoading });
}
