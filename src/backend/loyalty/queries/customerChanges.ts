import { requestVosk } from '@/backend/client/requestVosk';
import { sendVoskMutation } from '@/backend/sendVoskMutation';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { type BrandsChange, changeFavoriteBrands } from '../customer/changeFavoriteBrands';
import { mergeRequestMutation } from '../customer/customer.documents';
import { requestCustomer } from '../customer/requestCustomer';
import { updateCachedCustomer } from '../customer/updateCachedCustomer';

/* Mutations of the member's record. They also update the cached record. */

export const useFavoriteBrandsSetMutation = () =>
  useCustomMutation<VoskCustomer | null, BrandsChange>(['vosk', 'favorite-brands-set'], (change) =>
    changeFavoriteBrands(change),
  );

const requestAccountLink = (secondaryEmail: string) =>
  sendVoskMutation<VoskCustomer>({
    changeKey: `link to ${secondaryEmail}`,
    isOneTime: true,
    async send() {
      const response = await requestVosk(mergeRequestMutation, { input: { secondaryEmail } });
      return response?.mergeRequest?.customer ?? undefined;
    },
    async readOutcome() {
      const customer = await requestCustomer();
      const requests = customer.mergeRequests?.edges ?? [];
      const isRequested = requests.some(({ node }) => node?.mergedAccountEmail === secondaryEmail);
      return isRequested ? customer : undefined;
    },
  });

/** Requests to merge the points of another account, given by its e-mail address. */
export const useRequestAccountLinkMutation = () =>
  useCustomMutation<VoskCustomer, string>(['vosk', 'request-account-link'], async (secondaryEmail) => {
    const hasChanged = createChangeDetector();
    const customer = await requestAccountLink(secondaryEmail);
    await updateCachedCustomer(customer, hasChanged);
    return customer;
  });
