import { makeChange } from '@/backend/makeChange';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { useCustomMutation } from '@/state/query';
import { keepCustomer } from '../customer/keepCustomer';
import { loyaltyDataSourcePromise } from '../loyaltyDataSource';

/** What members change of themselves on screens of their own; all that shows the customer follows at once. */

const readCustomer = async () => (await (await loyaltyDataSourcePromise).getCurrentCustomer()).data;

const setFavoriteBrands = (brands: readonly string[]) =>
  makeChange<VoskCustomer>({
    thing: 'favourite brands',
    async send() {
      const answer = await (await loyaltyDataSourcePromise).updateFavoriteBrands(brands);
      return answer?.customerUpdate?.customer ?? undefined;
    },
    async read() {
      const customer = await readCustomer();
      return customer?.preferredBrands?.join() === brands.join() ? customer : undefined;
    },
  });

/** Takes the whole list. */
export const useFavoriteBrandsSetMutation = () =>
  useCustomMutation<VoskCustomer, readonly string[]>(['vosk', 'favorite-brands-set'], setFavoriteBrands, {
    onSuccess: keepCustomer,
  });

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
      const requests = customer?.mergeRequests?.edges ?? [];
      const isRequested = requests.some(({ node }) => node?.mergedAccountEmail === secondaryEmail);
      return customer && isRequested ? customer : undefined;
    },
  });

/** Takes the address of another account of theirs, whose points are to be joined with these. */
export const useRequestAccountLinkMutation = () =>
  useCustomMutation<VoskCustomer, string>(['vosk', 'request-account-link'], requestAccountLink, {
    onSuccess: keepCustomer,
  });
