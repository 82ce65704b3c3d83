import { makeChange } from '@/backend/makeChange';
import { takeTurn } from '@/core/changes/takeTurn';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { fetchVoskCustomer } from '../customer/customer';
import { keepCustomer } from '../customer/keepCustomer';
import { readCustomer } from '../customer/readCustomer';
import { updateCustomer } from '../customer/updateCustomer';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';

/** Changes of the member's record that have screens of their own. Screens that show the record are updated. */

/** Makes the new list of brands from the current one. */
type BrandsChange = (brands: readonly string[]) => readonly string[];

/** The list is saved as a whole, so changes are made one after another, and none is left out. */
const changeFavoriteBrands = (change: BrandsChange) =>
  takeTurn("the changes of a customer's favourite brands", async (inTime) => {
    const known = await inTime(fetchVoskCustomer());
    const brands = change(known?.preferredBrands ?? []);
    return updateCustomer({
      thing: 'favourite brands',
      send: (program) => program.updateFavoriteBrands(brands),
      isMadeIn: ({ preferredBrands }) => preferredBrands?.join() === brands.join(),
    });
  });

export const useFavoriteBrandsSetMutation = () =>
  useCustomMutation<VoskCustomer | null, BrandsChange>(['vosk', 'favorite-brands-set'], changeFavoriteBrands);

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

/** Asks to merge the points of another account, given by its e-mail address. */
export const useRequestAccountLinkMutation = () =>
  useCustomMutation<VoskCustomer, string>(['vosk', 'request-account-link'], requestAccountLink, {
    onSuccess: keepCustomer,
  });
