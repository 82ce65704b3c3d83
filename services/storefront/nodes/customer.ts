import type { Account } from '@services/accounts/accounts';
import type { CustomerOrdersArgs } from '@shopify/hydrogen-react/storefront-api-types';
import { type PageArguments, paginate } from '../connection';
import { listOrders, type WebOrder } from '../customers/orders';
import { daysAgo, type RequestContext } from '../scope';
import { mailingAddressNode } from './mailingAddress';
import { noMetafields } from './metafield';
import { orderNode } from './order';

const compareTotals = (first: WebOrder, second: WebOrder) => first.order.total - second.order.total;

/** A customer in the storefront's schema. The ids of the addresses contain the access token. */
export function customerNode(scope: RequestContext, account: Account, accessToken: string) {
  const { id, email, firstName, lastName, tags, phone, addresses, defaultAddressId } = account;
  const getOrders = () => listOrders(scope.store, scope.session, account);
  const defaultAddress = addresses.find((address) => address.id === defaultAddressId);
  return {
    id,
    email,
    firstName: firstName || null,
    lastName: lastName || null,
    displayName: `${firstName} ${lastName}`.trim() || email,
    phone: phone || null,
    tags,
    acceptsMarketing: account.marketingState === 'SUBSCRIBED',
    createdAt: daysAgo(500),
    updatedAt: daysAgo(1),
    defaultAddress: defaultAddress ? mailingAddressNode(defaultAddress, accessToken) : null,
    addresses: (page: PageArguments) =>
      paginate(addresses, (address) => mailingAddressNode(address, accessToken), page),
    orders: ({ reverse, sortKey, ...page }: CustomerOrdersArgs) => {
      const sorted = sortKey === 'TOTAL_PRICE' ? getOrders().toSorted(compareTotals) : getOrders();
      return paginate(reverse ? sorted.toReversed() : sorted, (order) => orderNode(scope, order), page);
    },
    metafields: noMetafields,
  };
}
