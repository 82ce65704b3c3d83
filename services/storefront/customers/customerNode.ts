import type { Account } from '@services/customerAccount/accounts';
import type { CustomerOrdersArgs } from '@shopify/hydrogen-react/storefront-api-types';
import { type PageArguments, paginate } from '../connection';
import type { RequestContext } from '../context';
import { buyerNode } from '../nodes/cart';
import { noMetafields } from '../nodes/metafield';
import { mailingAddressNode } from './mailingAddress';
import { listOrders, orderNode, type WebOrder } from './orders';

const compareTotals = (first: WebOrder, second: WebOrder) => first.order.total - second.order.total;

/** A customer in the storefront's schema. The ids of the addresses contain the access token. */
export function customerNode(context: RequestContext, account: Account, accessToken: string) {
  const { addresses, defaultAddressId } = account;
  const getOrders = () => listOrders(context.store, context.session, account);
  const defaultAddress = addresses.find((address) => address.id === defaultAddressId);
  return {
    ...buyerNode(account),
    defaultAddress: defaultAddress ? mailingAddressNode(defaultAddress, accessToken) : null,
    addresses: (page: PageArguments) =>
      paginate(addresses, (address) => mailingAddressNode(address, accessToken), page),
    orders: ({ reverse, sortKey, ...page }: CustomerOrdersArgs) => {
      const sorted = sortKey === 'TOTAL_PRICE' ? getOrders().toSorted(compareTotals) : getOrders();
      return paginate(reverse ? sorted.toReversed() : sorted, (order) => orderNode(context, order), page);
    },
    metafields: noMetafields,
  };
}
