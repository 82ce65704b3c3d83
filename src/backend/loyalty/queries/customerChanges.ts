import { runExclusive } from '@framework/storage/runExclusive';
import { makeChange } from '@/backend/makeChange';
import { getSession, SessionOver } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { fetchVoskCustomer } from '../customer/customer';
import { keepCustomer } from '../customer/keepCustomer';
import { readCustomer } from '../customer/readCustomer';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';

/** What members change of themselves on screens of their own; all that shows the customer follows at once. */

const setFavoriteBrands = (brands: readonly string[]) =>
  makeChange<VoskCustomer>({
    thing: 'favourite brands',
    async send() {
      const answer = await (await loyaltyDataSourcePromise).updateFavoriteBrands(brands);
      return answer?.customerUpdate?.customer ?? undefined;
    },
    async read() {
      const customer = await readCustomer();
      return customer.preferredBrands?.join() === brands.join() ? customer : undefined;
    },
  });

/** Gives the new list for the one that the change before it has left. */
type BrandsChange = (brands: readonly string[]) => readonly string[];

/** The list is saved as a whole, so each change waits for the last one, and none is left out. */
function changeFavoriteBrands(change: BrandsChange): Promise<VoskCustomer> {
  const session = getSession();
  const saved = runExclusive("the changes of a customer's favourite brands", async () => {
    // The list is another customer's by now.
    if (session.isOver) throw new SessionOver();
    const known = await fetchVoskCustomer();
    const customer = await setFavoriteBrands(change(known?.preferredBrands ?? []));
    await keepCustomer(customer);
    return customer;
  });
  return session.during(saved);
}

export const useFavoriteBrandsSetMutation = () =>
  useCustomMutation<VoskCustomer, BrandsChange>(['vosk', 'favorite-brands-set'], changeFavoriteBrands);

const requestAccountLink = (secondaryEmail: string) =>
  makeChange<VoskCustomer>({
    thing: 'linked account',
    isDoneOnce: true,
    async send() {
      const answer = await (await loyaltyDataSourcePromise).requestAccountLink(secondaryEmail);
      return answer?.mergeRequest?.customer ?? undefined;
    },
    async read() {
      const customer = await readCustomer();
      const requests = customer.mergeRequests?.edges ?? [];
      const isRequested = requests.some(({ node }) => node?.mergedAccountEmail === secondaryEmail);
      return isRequested ? customer : undefined;
    },
  });

/** Takes the address of another account of theirs, whose points are to be joined with these. */
export const useRequestAccountLinkMutation = () =>
  useCustomMutation<VoskCustomer, string>(['vosk', 'request-account-link'], requestAccountLink, {
    onSuccess: keepCustomer,
  });
