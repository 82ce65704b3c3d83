import type { RegionCode } from '@framework/env/config';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { removeNonAlphaNumeric } from '@/core/utilities/text';
import { defineQuery } from '@/state/query/defineQuery';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { type StoreKind, wondermentDataSource } from './WondermentDataSource';

type Search = { email?: string; orderNumber: string; region?: RegionCode; store?: StoreKind };

/** The buyer's address is part of the key: nobody is shown what another customer of the device has asked for. */
const wondermentOrderQuery = defineQuery(({ email, orderNumber, region, store }: Search) => ({
  key: ['wonderment', 'orders', orderNumber, email ?? '', region ?? '', store ?? ''],
  fetch: async () =>
    orderNumber && region && store
      ? wondermentDataSource(region, store).getWondermentOrder(orderNumber, { email })
      : null,
}));

type Options = { enabled: boolean; orderNumber?: string; region?: RegionCode; store?: StoreKind };

/** Where an order's parcel is. The service is asked on behalf of the member, who therefore has to be known first. */
export function useWondermentOrderQuery({ enabled, orderNumber = '', region, store }: Options) {
  const customer = useVoskCustomerQuery({ enabled });
  const search = {
    email: customer.data?.email?.trim() || undefined,
    orderNumber: removeNonAlphaNumeric(orderNumber),
    region,
    store,
  };
  const order = useDefinedQuery(wondermentOrderQuery(search), { enabled: enabled && !customer.isLoading });
  return { data: order.data, isLoading: customer.isLoading || order.isLoading, refetch: order.refetch };
}
