import { createScrubber } from '@framework/storefront-api/scrubSecrets';
import type { DocumentNode } from 'graphql';
import { g } from '@/core/guards/g';
import { watchSignOut } from '@/state/session/signOut/signOuts';
import { CustomerAccountError, CustomerAccountErrorCode } from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import { customerAccountSmokeQuery } from './customer.documents';
import type { CustomerAccountSmokeQuery } from './customer.generated';
import { discoveryService } from './discoveryService';
import { isSuccess, request } from './request';
import { getValidCustomerAccountAccessToken } from './session';

const { AuthExpired, CustomerAccountUserError } = CustomerAccountErrorCode;

export type CustomerAccountRequest = { query: DocumentNode | string; variables?: object };

const isAnswer = g.object({ errors: g.array(g.object({ message: g.string() })).optional() });

/** Documents are texts in the app; a parsed one needs the printer, which weighs more than all the rest. */
const toText = async (query: DocumentNode | string): Promise<string> =>
  typeof query === 'string' ? query : (await import('graphql/language/printer')).print(query);

async function requestCustomerAccountGraphQL<Data>(
  { query, variables }: CustomerAccountRequest,
  assertSignedIn: () => void,
): Promise<Data> {
  const { shopDomain } = await getCustomerAccountConfig();
  const { graphql_api } = await discoveryService.getCustomerAccountApiConfig(shopDomain);
  const accessToken = await getValidCustomerAccountAccessToken();
  if (!accessToken) {
    throw new CustomerAccountError(AuthExpired, 'No customer account access token available.');
  }
  const text = await toText(query);
  // The token may be the next customer's by now, whose record this is not meant for.
  assertSignedIn();
  const { status, data: answer } = await request({
    method: 'POST',
    url: graphql_api,
    data: JSON.stringify({ query: text, variables }),
    headers: {
      Accept: 'application/json',
      Authorization: accessToken,
      'Content-Type': 'application/json',
    },
  });
  if (!isSuccess(status)) {
    const code = status === 401 || status === 403 ? AuthExpired : CustomerAccountUserError;
    throw new CustomerAccountError(code, `Customer Account API request failed: ${status}`);
  }
  const fail = (message: string) => new CustomerAccountError(CustomerAccountUserError, message);
  if (!isAnswer(answer)) throw fail('Customer Account API returned invalid response.');
  const [fault] = answer.errors ?? [];
  // It may quote what was sent, and whoever catches it may log it.
  if (fault) throw fail(createScrubber(variables, { accessToken }).scrubText(fault.message));
  const data: unknown = Reflect.get(answer, 'data');
  if (data === undefined || data === null) throw fail('Customer Account API returned empty response.');
  // The service's schema, from which the types are made, vouches for the data.
  return data as Data;
}

/** Reads and changes what the commerce platform keeps of the signed-in customer. */
export class CustomerAccountClient {
  /** A request that fails is sent once more. */
  async request<Data>(document: CustomerAccountRequest): Promise<Data> {
    const assertSignedIn = watchSignOut();
    try {
      return await requestCustomerAccountGraphQL<Data>(document, assertSignedIn);
    } catch {
      return requestCustomerAccountGraphQL<Data>(document, assertSignedIn);
    }
  }

  smoke(): Promise<CustomerAccountSmokeQuery> {
    return this.request({ query: customerAccountSmokeQuery });
  }
}

export const customerAccountClient = new CustomerAccountClient();
