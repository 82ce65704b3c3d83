import { ExplainedError } from '@/core/changes/ExplainedError';
import { CustomerAccountError, CustomerAccountErrorCode } from './CustomerAccountError';
import * as documents from './customer.documents';
import type * as Types from './customer.generated';
import { type CustomerAccountRequest, requestCustomerAccount } from './requestCustomerAccount';
import { getValidCustomerAccountAccessToken } from './session';
import { retryWhileThrottled } from './throttling';

/* Reads and changes the signed-in customer's account at the shop. */

const read = <Data, Variables>(request: CustomerAccountRequest<Data, Variables>): Promise<Data> =>
  retryWhileThrottled(() => requestCustomerAccount(request));

type UserError = { field?: readonly string[] | null; message: string };

/**
 * Converts the shop's errors to one error. Fields are named by the last part of their path: "zip" for ["address",
 * "zip"]. An error without a field becomes the general reason.
 */
function toExplainedError(errors: readonly UserError[]): ExplainedError {
  const fields = errors.flatMap(({ field, message }) => (field?.length ? [[field.at(-1), message]] : []));
  const { message = '' } = errors.find(({ field }) => !field?.length) ?? errors[0] ?? {};
  return new ExplainedError(message, Object.fromEntries(fields));
}

/** Sends a mutation, and returns its result. Throws an error with the reasons if the shop refuses it. */
async function change<Payload extends { userErrors: readonly UserError[] }, Variables>(
  request: CustomerAccountRequest<Record<string, Payload | null>, Variables>,
) {
  const [payload] = Object.values(await requestCustomerAccount({ ...request, isMutation: true }));
  const { userErrors = [], ...result }: Partial<Payload> = payload ?? {};
  if (userErrors.length > 0) throw toExplainedError(userErrors);
  return result;
}

export async function getOAuthAccessToken(): Promise<string> {
  const token = await getValidCustomerAccountAccessToken();
  if (token) return token;
  throw new CustomerAccountError(
    CustomerAccountErrorCode.AuthExpired,
    'No customer account OAuth access token available.',
  );
}

export const fetchCustomer = () => read({ query: documents.customerAccountFetchCustomerQuery });

export async function fetchCustomerMetafields(identifiers: readonly Types.HasMetafieldsIdentifier[]) {
  if (!(await getValidCustomerAccountAccessToken())) return [];
  const query = documents.customerAccountFetchCustomerMetafieldsQuery;
  const { customer } = await read({ query, variables: { identifiers } });
  return (customer?.metafields ?? []).filter((metafield) => metafield !== null);
}

export async function requestCustomerTags(): Promise<string[]> {
  if (!(await getValidCustomerAccountAccessToken())) return [];
  const { customer } = await read({ query: documents.customerAccountFetchCustomerTagsQuery });
  return customer?.tags ?? [];
}

export const fetchSavedAddresses = () => read({ query: documents.customerAccountFetchSavedAddressesQuery });

export const customerUpdate = (input: Types.CustomerUpdateInput) =>
  change({ query: documents.customerAccountCustomerUpdateMutation, variables: { input } });

export const customerAddressCreate = (
  variables: Types.CustomerAccountCustomerAddressCreateMutationVariables,
) => change({ query: documents.customerAccountCustomerAddressCreateMutation, variables });

export const customerAddressUpdate = (
  variables: Types.CustomerAccountCustomerAddressUpdateMutationVariables,
) => change({ query: documents.customerAccountCustomerAddressUpdateMutation, variables });

export const customerAddressDelete = (
  variables: Types.CustomerAccountCustomerAddressDeleteMutationVariables,
) => change({ query: documents.customerAccountCustomerAddressDeleteMutation, variables });

export const customerEmailMarketingSubscribe = () =>
  change({ query: documents.customerAccountCustomerEmailMarketingSubscribeMutation });

export const customerEmailMarketingUnsubscribe = () =>
  change({ query: documents.customerAccountCustomerEmailMarketingUnsubscribeMutation });
