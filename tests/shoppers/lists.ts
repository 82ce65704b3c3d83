import type { TestServices } from '@services/testing/connectServices';
import type { Customer } from './app';
import type { Outcome } from './memory';

/* The lists that a member also changes on another device, which sends its requests without this app. */

type Member = { email: string; preferredBrands: string[] | null };
type Account = { emailAddress: { emailAddress: string } };

const toEmail = (customer: Customer) => `${customer}@corla.test`;

/** The headers that `fetch` sets. */
const ownHeaders = ['connection', 'content-length', 'host'];

function openOtherDevice(services: TestServices) {
  /** Sends a query with the tokens of the app's last request. */
  async function sendQuery<T>(service: 'customerAccount' | 'vosk', query: string): Promise<T | undefined> {
    const token = service === 'vosk' ? 'access-token' : 'authorization';
    const requests = await services.getReceivedRequests();
    const last = requests.findLast((request) => request.service === service && request.headers[token]);
    if (!last) return undefined;
    const url = new URL(last.url);
    url.port = services.port;
    const headers = Object.entries(last.headers).filter(([name]) => !ownHeaders.includes(name));
    const response = await services.fetch(url.href, {
      method: 'POST',
      headers: Object.fromEntries(headers.map(([name, value]) => [name, String(value)])),
      body: JSON.stringify({ query }),
    });
    const { data }: { data?: T } = await response.json();
    return data;
  }

  /** Each returns whether it succeeded: the app may not have sent a request for this customer yet. */
  return {
    async markBrandElsewhere(customer: Customer, brand: string): Promise<boolean> {
      const member = await sendQuery<{ currentCustomer: Member }>(
        'vosk',
        '{ currentCustomer { email preferredBrands } }',
      );
      if (member?.currentCustomer.email !== toEmail(customer)) return false;
      const brands = JSON.stringify([...(member.currentCustomer.preferredBrands ?? []), brand]);
      const change = `customerUpdate(input: { preferredBrands: ${brands} }) { customer { id } }`;
      return Boolean(await sendQuery('vosk', `mutation { ${change} }`));
    },
    async saveAddressElsewhere(customer: Customer, street: string): Promise<boolean> {
      const member = await sendQuery<{ customer: Account }>(
        'customerAccount',
        '{ customer { emailAddress { emailAddress } } }',
      );
      if (member?.customer.emailAddress.emailAddress !== toEmail(customer)) return false;
      const addressInput = `{ address1: "${street}", territoryCode: "US" }`;
      const change = `customerAddressCreate(address: ${addressInput}) { customerAddress { id } }`;
      return Boolean(await sendQuery('customerAccount', `mutation { ${change} }`));
    },
  };
}

export async function openLists(
  services: TestServices,
  attempt: (work: Promise<unknown>) => Promise<Outcome>,
) {
  const { addBrand, removeBrand } = await import('@/screens/shop/Brands/brandNames');
  const { changeFavoriteBrands } = await import('@/backend/loyalty/customer/preferences');
  const { requestCustomer, voskCustomerQuery } = await import('@/backend/loyalty/customer/customer');
  const { deleteSavedAddress, savedAddressesQuery } = await import('@/customer/account/addresses');
  const findAddress = (street: string) =>
    savedAddressesQuery()
      .read()
      ?.find(({ address1 }) => address1 === street);
  return {
    ...openOtherDevice(services),
    /** Displays the current brands. This page doesn't follow changes on the other device. */
    openBrands: () => attempt(requestCustomer().then(voskCustomerQuery().write)),
    /** Presses the heart of a brand. */
    markBrand(title: string, isMarked: boolean): Promise<Outcome> {
      const brand = { id: title, resourceId: null, title, url: null };
      return attempt(changeFavoriteBrands((brands) => (isMarked ? addBrand : removeBrand)(brands, brand)));
    },
    readBrands: async () => [...((await requestCustomer()).preferredBrands ?? [])],
    /** Deletes an address in the displayed book; returns undefined if the book can't be loaded. */
    async deleteAddress(street: string): Promise<Outcome | undefined> {
      if (!findAddress(street)) await attempt(savedAddressesQuery().fetch({ refetch: 'force' }));
      const id = findAddress(street)?.id;
      return id ? attempt(deleteSavedAddress(id)) : undefined;
    },
  };
}
