import { readRetryAfter } from '@framework/http/heedRetryAfter';
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/isSuccess';
import { createScrubber } from '@framework/storefront-api/scrubSecrets';
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import { AxiosError, isAxiosError } from 'axios';
import type { DocumentNode } from 'graphql';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { isBusy } from '@/core/query/busyServices';
import { SessionOver } from '@/core/session/session';
import {
  CustomerAccountError,
  CustomerAccountErrorCode,
  TokenRefused,
  UnclearAnswer,
} from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import { customerAccountSmokeQuery } from './customer.documents';
import { discoveryService } from './discoveryService';
import { request } from './request';
import { getValidCustomerAccountAccessToken, noteRefusedToken, noteUselessRenewal } from './session';
import { Throttled } from './throttling';

const { AuthExpired, CustomerAccountUserError } = CustomerAccountErrorCode;

export type CustomerAccountRequest<Data, Variables> = {
  query: DocumentNode | TypedDocument<Data, Variables>;
  /** True for a change that would be made twice if it were sent again. */
  isSentOnce?: boolean;
} & (object extends Variables ? { variables?: NoInfer<Variables> } : { variables: NoInfer<Variables> });

const isAnswer = g.object({ errors: g.array(g.object({ message: g.string() })).optional() });

/** Imports the printer only for parsed documents, since it is large and the app's documents are texts. */
const toText = async (query: DocumentNode | string): Promise<string> =>
  typeof query === 'string' ? query : (await import('graphql/language/printer')).print(query);

async function requestCustomerAccountGraphQL<Data, Variables>({
  query,
  variables,
}: CustomerAccountRequest<Data, Variables>): Promise<Data> {
  const text = await toText(query);
  const { shopDomain } = await getCustomerAccountConfig();
  const { graphql_api } = await discoveryService.getCustomerAccountApiConfig(shopDomain);
  const accessToken = await getValidCustomerAccountAccessToken();
  if (!accessToken) {
    throw new CustomerAccountError(AuthExpired, 'No customer account access token available.');
  }
  const response = await request({
    method: 'POST',
    url: graphql_api,
    data: JSON.stringify({ query: text, variables }),
    headers: {
      Accept: 'application/json',
      Authorization: accessToken,
      'Content-Type': 'application/json',
    },
  });
  const { status, data: answer } = response;
  if (isThrottled(status, answer)) throw new Throttled(readRetryAfter(response) ?? ONE_SECOND_IN_MS);
  if (status === 401) {
    noteRefusedToken(accessToken);
    throw new TokenRefused(AuthExpired, 'Customer Account API request failed: 401');
  }
  return readAnswer<Data>(status, answer, createScrubber(variables, { accessToken }).scrubText);
}

const isThrottled = (status: number, answer: unknown): boolean =>
  status === 429 ||
  (isAnswer(answer) && answer.errors?.some(({ message }) => message.includes('Throttled')) === true);

/** Takes secrets out of error messages, since these may quote the request and be logged. */
function readAnswer<Data>(status: number, answer: unknown, scrubText: (text: string) => string): Data {
  if (!isSuccess(status)) {
    const Failure = status >= 500 ? UnclearAnswer : CustomerAccountError;
    const code = status === 403 ? AuthExpired : CustomerAccountUserError;
    const cause = new GraphQLClientError({ status });
    throw new Failure(code, `Customer Account API request failed: ${status}`, cause);
  }
  if (!isAnswer(answer)) {
    throw new UnclearAnswer(CustomerAccountUserError, 'Customer Account API returned invalid response.');
  }
  const data: unknown = Reflect.get(answer, 'data');
  const [fault] = answer.errors ?? [];
  if (fault) {
    // Without data, the whole request was refused.
    const Failure = data === undefined ? CustomerAccountError : UnclearAnswer;
    throw new Failure(CustomerAccountUserError, scrubText(fault.message));
  }
  if (data === undefined || data === null) {
    throw new UnclearAnswer(CustomerAccountUserError, 'Customer Account API returned empty response.');
  }
  // The type comes from the service's schema, so the data is not checked again.
  return data as Data;
}

/** A request that has timed out is not repeated, since the shopper would wait twice as long. */
const hasTimedOut = (error: unknown): boolean =>
  isAxiosError(error) && error.code === AxiosError.ECONNABORTED;

/** Sends requests to the commerce platform's customer-account service. */
export class CustomerAccountClient {
  /**
   * Sends a request, and repeats it once after a failure, unless its change could be made twice or the service is busy. A
   * refused token is renewed meanwhile.
   */
  async request<Data, Variables>(document: CustomerAccountRequest<Data, Variables>): Promise<Data> {
    try {
      return await requestCustomerAccountGraphQL(document);
    } catch (error) {
      const isFinal = error instanceof SessionOver || isBusy(error) || hasTimedOut(error);
      const isSafe = !document.isSentOnce || error instanceof TokenRefused;
      if (isFinal || !isSafe) throw error;
    }
    try {
      return await requestCustomerAccountGraphQL(document);
    } catch (error) {
      if (error instanceof TokenRefused) await noteUselessRenewal(error);
      throw error;
    }
  }

  smoke() {
    return this.request({ query: customerAccountSmokeQuery });
  }
}

export const customerAccountClient = new CustomerAccountClient();
