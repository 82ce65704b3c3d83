import type { RegionCode } from '@framework/env/config';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { removeNonAlphaNumeric } from '@/core/utilities/text';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import { fetchWondermentOrder, type StoreKind } from './fetchWondermentOrder';

type Search = {
  buyer: VoskCustomer | null | undefined;
  orderNumber: string;
  region?: RegionCode;
  store?: StoreKind;
};

/** The key contains the buyer's ID, so that customers of the same device never see each other's parcels. */
const wondermentOrderQuery = defineQuery(({ buyer, orderNumber, region, store }: Search) => ({
  key: ['wonderment', 'orders', orderNumber, buyer?.id ?? '', region ?? '', store ?? ''],
  fetch: async () =>
    orderNumber && region && store
      ? fetchWondermentOrder({ buyerEmail: buyer?.email, orderNumber, region, store })
      : null,
}));

type Options = { enabled: boolean; orderNumber?: string; region?: RegionCode; store?: StoreKind };

/** Loads the shipments of an order. The tracking service requires the buyer's e-mail, so the member is loaded first. */
export function useWondermentOrderQuery({ enabled, orderNumber = '', region, store }: Options) {
  const customer = useVoskCustomerQuery({ enabled });
  const search = {
    buyer: customer.data,
    orderNumber: removeNonAlphaNumeric(orderNumber),
    region,
    store,
  };
  return useDefinedQuery(wondermentOrderQuery(search), { enabled: enabled && !customer.isLoading });
}
