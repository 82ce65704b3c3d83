import { ExplainedError } from '@/core/changes/ExplainedError';
import { type CustomerAccountRequest, customerAccountClient } from './CustomerAccountClient';
import { CustomerAccountError, CustomerAccountErrorCode } from './CustomerAccountError';
import * as documents from './customer.documents';
import type * as Types from './customer.generated';
import { getValidCustomerAccountAccessToken } from './session';
import { retryWhileThrottled } from './throttling';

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

/** Sends a mutation. Throws an error with the reasons if the shop refuses it. */
async function sendMutation<
  Name extends string,
  Response extends Record<Name, { userErrors: readonly UserError[] } | null>,
  Variables,
>(
  name: Name,
  request: CustomerAccountRequest<Response, Variables>,
): Promise<Partial<NonNullable<Response[Name]>>> {
  const { [name]: payload } = await customerAccountClient.request({ ...request, isMutation: true });
  const userErrors = payload?.userErrors ?? [];
  if (userErrors.length > 0) throw toExplainedError(userErrors);
  return payload ?? {};
}

/** Reads and changes the signed-in customer's account. Its methods are bound, so they can be passed around. */
export class CustomerAccountDataSource {
  request = <Data, Variables>(request: CustomerAccountRequest<Data, Variables>): Promise<Data> =>
    retryWhileThrottled(() => customerAccountClient.request(request));

  getOAuthAccessToken = async (): Promise<string> => {
    const token = await getValidCustomerAccountAccessToken();
    if (token) return token;
    throw new CustomerAccountError(
      CustomerAccountErrorCode.AuthExpired,
      'No customer account OAuth access token available.',
    );
  };

  fetchCustomer = () => this.request({ query: documents.customerAccountFetchCustomerQuery });

  fetchCustomerMetafields = async (identifiers: readonly Types.HasMetafieldsIdentifier[]) => {
    if (!(await getValidCustomerAccountAccessToken())) return [];
    const { customer } = await this.request({
      query: documents.customerAccountFetchCustomerMetafieldsQuery,
      variables: { identifiers },
    });
    return (customer?.metafields ?? []).filter((metafield) => metafield !== null);
  };

  fetchCustomerTags = async (): Promise<string[]> => {
    if (!(await getValidCustomerAccountAccessToken())) return [];
    const { customer } = await this.request({ query: documents.customerAccountFetchCustomerTagsQuery });
    return customer?.tags ?? [];
  };

  fetchSavedAddresses = () => this.request({ query: documents.customerAccountFetchSavedAddressesQuery });

  customerUpdate = async (input: Types.CustomerUpdateInput) => {
    const query = documents.customerAccountCustomerUpdateMutation;
    const { customer = null } = await sendMutation('customerUpdate', { query, variables: { input } });
    return { customer };
  };

  customerAddressCreate = async (variables: Types.CustomerAccountCustomerAddressCreateMutationVariables) => {
    const query = documents.customerAccountCustomerAddressCreateMutation;
    const { customerAddress = null } = await sendMutation('customerAddressCreate', { query, variables });
    return { customerAddress };
  };

  customerAddressUpdate = async (variables: Types.CustomerAccountCustomerAddressUpdateMutationVariables) => {
    const query = documents.customerAccountCustomerAddressUpdateMutation;
    const { customerAddress = null } = await sendMutation('customerAddressUpdate', { query, variables });
    return { customerAddress };
  };

  customerDefaultAddressUpdate = ({
    addressId,
    address,
  }: {
    addressId: string;
    address?: Types.CustomerAddressInput;
  }) => this.customerAddressUpdate({ address, addressId, defaultAddress: true });

  customerAddressDelete = async (variables: Types.CustomerAccountCustomerAddressDeleteMutationVariables) => {
    const query = documents.customerAccountCustomerAddressDeleteMutation;
    const { deletedAddressId = null } = await sendMutation('customerAddressDelete', { query, variables });
    return { deletedAddressId };
  };

  customerEmailMarketingSubscribe = async () => {
    const query = documents.customerAccountCustomerEmailMarketingSubscribeMutation;
    const { emailAddress = null } = await sendMutation('customerEmailMarketingSubscribe', { query });
    return { emailAddress };
  };

  customerEmailMarketingUnsubscribe = async () => {
    const query = documents.customerAccountCustomerEmailMarketingUnsubscribeMutation;
    const { emailAddress = null } = await sendMutation('customerEmailMarketingUnsubscribe', { query });
    return { emailAddress };
  };
}
