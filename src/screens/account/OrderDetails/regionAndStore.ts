import type { RegionCode } from '@framework/env/config';
import { content, env } from '@framework/env/env';
import { REGION } from '@/core/enums/regions';
import type { VoskOrder } from '@/records/loyalty/records.generated';
import type { StoreKind } from '@/screens/account/tracking/WondermentDataSource';

export type RegionAndStore = { region: RegionCode; store: StoreKind };

/** The host of an address, with its port. */
const getHost = (url: string): string | undefined => /https?:\/\/([^/]*)/.exec(url)?.[1];

type HostRow = [host: string | undefined, place: RegionAndStore];

/** The hosts of all regions and stores. Regions may share a web site: it counts for the first of them. */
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

/** The region and store that an order was made in, by the address of its receipt. Empty for an unknown address. */
export function getRegionAndStore(order?: VoskOrder | null): Partial<RegionAndStore> {
  const address = order?.receiptUrl ?? order?.trackingUrl;
  const host = address && getHost(address);
  return (host && listHosts().find(([known]) => known === host)?.[1]) || {};
}
