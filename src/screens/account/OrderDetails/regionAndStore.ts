import type { RegionCode } from '@framework/env/config';
import { content, env } from '@framework/env/env';
import { getHost } from '@framework/web-page/getHost';
import { REGION } from '@/core/enums/regions';
import type { VoskOrder } from '@/records/loyalty/records.generated';
import type { StoreKind } from './tracking';

type RegionAndStore = { region: RegionCode; store: StoreKind };

type HostRow = [host: string, regionAndStore: RegionAndStore];

/** Lists the hosts of all regions and stores. If regions share a website, the first of them wins. */
function listHosts(): HostRow[] {
  const { drawing, shop } = env.dataSource.shopify;
  return [
    ...Object.values(REGION).flatMap((region): HostRow[] => [
      [getHost(env.corla.baseUrl[region]), { region, store: 'shop' }],
      [getHost(shop[region].baseUrl), { region, store: 'shop' }],
      [getHost(drawing[region].baseUrl), { region, store: 'drawing' }],
    ]),
    [content.crossBorderHost, { region: 'EU', store: 'shop' }],
  ];
}

/** Returns the region and store in which an order was made, by the URL of its receipt. Empty for an unknown URL. */
export function getRegionAndStore(order?: VoskOrder | null): Partial<RegionAndStore> {
  const url = order?.receiptUrl ?? order?.trackingUrl;
  const host = url && getHost(url);
  return (host && listHosts().find(([knownHost]) => knownHost === host)?.[1]) || {};
}

/** The URL parameter for the order number, by region. */
const NUMBER_PARAMETERS = { US: 'order', CA: 'order', EU: 'orderId', GB: 'orderId', JP: 'orderId' } as const;

type Order = Partial<RegionAndStore> & { orderNumber: string; email?: string | null };

/** Returns the URL of the web page for returning an order's products. Products won in a drawing can't be returned. */
export function getReturnsUrl({ email, orderNumber, region, store }: Order): string | undefined {
  if (!region || !store || store === 'drawing') return undefined;
  const digits = orderNumber.replace(/\D/g, '');
  const emailParameter = email ? `&email=${encodeURIComponent(email)}` : '';
  return `${content.returnsPages[region]}?${NUMBER_PARAMETERS[region]}=${digits}${emailParameter}`;
}
