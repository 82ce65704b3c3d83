import { requestVosk } from '@/backend/client/requestVosk';
import { mergeRequestMutation } from './customer.documents';
import { updateCustomer } from './updateCustomer';

/** Requests to merge the points of another account, given by its e-mail address. */
export const requestAccountLink = (secondaryEmail: string) =>
  updateCustomer({
    changeKey: `link to ${secondaryEmail}`,
    values: { secondaryEmail },
    isOneTime: true,
    async send() {
      const response = await requestVosk(mergeRequestMutation, { input: { secondaryEmail } });
      return { customerUpdate: response?.mergeRequest };
    },
    isSavedIn: ({ mergeRequests }) =>
      Boolean(mergeRequests?.edges?.some(({ node }) => node?.mergedAccountEmail === secondaryEmail)),
  });
