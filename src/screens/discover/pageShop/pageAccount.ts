import type { AccountImplementation } from '@framework/app-builder/integrations/account/AccountImplementation';
import type { CommerceAccount } from '@framework/commerce-integration/account/CommerceAccount';
import type { CommerceAddress } from '@framework/commerce-integration/addresses/CommerceAddress';
import type { CommerceOrder } from '@framework/commerce-integration/orders/CommerceOrder';
import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { shopifyOrdersQuery } from '@/commerce/storefront/ordersQuery';
import { whenSignedOut } from '@/core/session/signOut';
import { fetchSavedAddresses } from '@/customer/account/addresses';
import { logout } from '@/customer/signOut/logout';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

type Orders = Awaited<ReturnType<ReturnType<typeof shopifyOrdersQuery>['fetch']>>;
type Order = NonNullable<Orders>[number];

function toAccount({ emailAddress, firstName, id, lastName, phoneNumber }: CustomerAccount): CommerceAccount {
  const email = emailAddress?.emailAddress ?? '';
  return {
    id,
    authType: 'registered',
    email,
    username: email,
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    phoneHome: phoneNumber?.phoneNumber ?? '',
    acceptsMarketing: emailAddress?.marketingState === 'SUBSCRIBED',
  };
}

const toAddress = (address: CorlaAddress): CommerceAddress => ({
  id: address.id,
  firstName: address.firstName ?? '',
  lastName: address.lastName ?? '',
  fullName: address.fullName,
  company: address.company,
  address1: address.address1 ?? '',
  address2: address.address2,
  city: address.city ?? '',
  postalCode: address.postalCode ?? '',
  stateCode: address.stateCode ?? '',
  countryCode: address.countryCode ?? '',
  phone: address.phone,
});

const toOrder = (order: Order): CommerceOrder => ({
  id: order.orderToken,
  orderToken: order.orderToken,
  createdAt: order.creationDate,
  customerName: order.customerName,
  items: order.productItems.map(({ description, handle, productId, quantity, title, totalPrice }) => ({
    description,
    productId,
    quantity,
    slug: handle,
    title,
    totalPrice,
  })),
  payments: [],
  paymentStatus: order.paymentStatus,
  status: order.status,
  taxTotal: order.orderTax,
  total: order.orderTotal,
});

/** Of somebody who is just leaving, only the end of it tells. A guest waits for nothing. */
async function isSignedIn(): Promise<boolean> {
  const isIn = () => isAuthenticatedSelector(store.getState());
  if (isIn()) await whenSignedOut();
  return isIn();
}

async function fetchCustomer(): Promise<CustomerAccount | null | undefined> {
  if (!(await isSignedIn())) return undefined;
  return accountSelector(store.getState()) ?? (await (await openCustomerAccount()).fetchCustomer()).customer;
}

type Pages = { [K in keyof AccountImplementation]?: Partial<AccountImplementation[K]> };

/**
 * The customer who is signed in to the app. Nobody signs in, or changes anything of theirs, within a page: passwords belong
 * to the identity service alone, and what is typed into a page is seen by whoever built it.
 */
export const pageAccount = {
  account: {
    async fetch() {
      const customer = await fetchCustomer();
      return customer ? toAccount(customer) : undefined;
    },
    async logout() {
      await logout(store.dispatch);
      return { wasSuccess: true };
    },
  },
  addresses: {
    async fetchMany() {
      if (!(await isSignedIn())) return [];
      await fetchSavedAddresses(store.dispatch);
      const { error, value = [] } = store.getState().account.addresses;
      if (error) throw error;
      return value.map(toAddress);
    },
  },
  orders: {
    async fetchMany() {
      if (!(await isSignedIn())) return [];
      return ((await shopifyOrdersQuery().fetch()) ?? []).map(toOrder);
    },
  },
} satisfies Pages;
