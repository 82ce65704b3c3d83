import { isSuccess } from '@framework/storefront-api/isSuccess';
import { createScrubber } from '@framework/storefront-api/scrubSecrets';
import { AxiosError, isAxiosError } from 'axios';
import type { DocumentNode } from 'graphql';
import { g } from '@/core/guards/g';
import { SessionOver } from '@/core/session/session';
import { CustomerAccountError, CustomerAccountErrorCode, UnclearAnswer } from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import { customerAccountSmokeQuery } from './customer.documents';
import type { CustomerAccountSmokeQuery } from './customer.generated';
import { discoveryService } from './discoveryService';
import { request } from './request';
import { getValidCustomerAccountAccessToken } from './session';

const { AuthExpired, CustomerAccountUserError } = CustomerAccountErrorCode;

export type CustomerAccountRequest = {
  query: DocumentNode | string;
  variables?: object;
  /** For a change that would be made twice. */
  isSentOnce?: boolean;
};

const isAnswer = g.object({ errors: g.array(g.object({ message: g.string() })).optional() });

/** Documents are texts in the app; a parsed one needs the printer, which weighs more than all the rest. */
const toText = async (query: DocumentNode | string): Promise<string> =>
  typeof query === 'string' ? query : (await import('graphql/language/printer')).print(query);

async function requestCustomerAccountGraphQL<Data>({
  query,
  variables,
}: CustomerAccountRequest): Promise<Data> {
  const text = await toText(query);
  const { shopDomain } = await getCustomerAccountConfig();
  const { graphql_api } = await discoveryService.getCustomerAccountApiConfig(shopDomain);
  const accessToken = await getValidCustomerAccountAccessToken();
  if (!accessToken) {
    throw new CustomerAccountError(AuthExpired, 'No customer account access token available.');
  }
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
  return readAnswer<Data>(status, answer, createScrubber(variables, { accessToken }).scrubText);
}

/** A fault may quote what was sent, and whoever catches it may log it. */
function readAnswer<Data>(status: number, answer: unknown, scrubText: (text: string) => string): Data {
  if (!isSuccess(status)) {
    const Failure = status >= 500 ? UnclearAnswer : CustomerAccountError;
    const code = status === 401 || status === 403 ? AuthExpired : CustomerAccountUserError;
    throw new Failure(code, `Customer Account API request failed: ${status}`);
  }
  if (!isAnswer(answer)) {
    throw new UnclearAnswer(CustomerAccountUserError, 'Customer Account API returned invalid response.');
  }
  const data: unknown = Reflect.get(answer, 'data');
  const [fault] = answer.errors ?? [];
  if (fault) {
    // What is refused as a whole has no data.
    const Failure = data === undefined ? CustomerAccountError : UnclearAnswer;
    throw new Failure(CustomerAccountUserError, scrubText(fault.message));
  }
  if (data === undefined || data === null) {
    throw new UnclearAnswer(CustomerAccountUserError, 'Customer Account API returned empty response.');
  }
  // The service's schema, from which the types are made, vouches for the data.
  return data as Data;
}

/** Nobody waits for an answer twice as long as for any other. */
const hasTimedOut = (error: unknown): boolean =>
  isAxiosError(error) && error.code === AxiosError.ECONNABORTED;

/** Reads and changes what the commerce platform keeps of the signed-in customer. */
export class CustomerAccountClient {
  /** A request that fails is sent once more, unless it would make its change twice. */
  async request<Data>(document: CustomerAccountRequest): Promise<Data> {
    try {
      return await requestCustomerAccountGraphQL<Data>(document);
    } catch (error) {
      if (document.isSentOnce || error instanceof SessionOver || hasTimedOut(error)) throw error;
      return requestCustomerAccountGraphQL<Data>(document);
    }
  }

  smoke(): Promise<CustomerAccountSmokeQuery> {
    return this.request({ query: customerAccountSmokeQuery });
  }
}

export const customerAccountClient = new CustomerAccountClient();
