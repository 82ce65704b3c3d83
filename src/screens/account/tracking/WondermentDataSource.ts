import type { RegionCode, WondermentEntry } from '@framework/env/config';
import { env } from '@framework/env/env';
import type { AxiosInstance, AxiosRequestConfig } from 'axios';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { type Guarded, g } from '@/core/guards/g';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { type Buyer, createWondermentSearchToken } from './searchToken';

const isEvent = g.object({
  date: g.maybe().string(),
  details: g.maybe().string(),
  locationDisplay: g.maybe().string(),
});

const isLineItem = g.object({
  lineItemId: g.maybe().string(),
  productImage: g.maybe().string(),
  productName: g.maybe().string(),
  variantName: g.maybe().string(),
});

const isShipment = g.object({
  events: g.maybe().array(isEvent),
  lineItems: g.maybe().array(isLineItem),
});

const isWondermentOrder = g.object({ shipments: g.maybe().array(isShipment) });

export type WondermentShipmentEvent = Guarded<typeof isEvent>;
export type WondermentShipment = Guarded<typeof isShipment>;
export type WondermentOrder = Guarded<typeof isWondermentOrder>;
export type StoreKind = keyof typeof env.dataSource.wonderment;

/** The client of the parcel tracking service. */
export class WondermentDataSource {
  readonly client: AxiosInstance;

  constructor({ accessToken, baseUrl }: WondermentEntry) {
    this.client = createNetworkClient({
      baseURL: baseUrl,
      // Short, since the shopper is already looking at the order.
      timeout: 8 * ONE_SECOND_IN_MS,
      headers: { 'X-Wonderment-Access-Token': accessToken },
    });
  }

  async getWondermentOrder(orderNumber: string, buyer: Buyer): Promise<WondermentOrder> {
    const t = createWondermentSearchToken(orderNumber, buyer);
    const { data } = await this.authRequest('GET', `/shipments/search/${orderNumber}`, { params: { t } });
    if (isWondermentOrder(data)) return data;
    throw new Error('The tracking service returned no shipments.');
  }

  authRequest(method: string, url: string, options: AxiosRequestConfig = {}) {
    return this.client.request<unknown>({ method, url, ...options });
  }
}

/** Each store of each region has its own account at the service. */
export const wondermentDataSource = (region: RegionCode, store: StoreKind) =>
  new WondermentDataSource({ ...env.dataSource.wonderment[store][region] });
