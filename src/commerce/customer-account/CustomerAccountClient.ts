import { pickRetryHeaders, readRetryAfter } from '@framework/http/readRetryAfter';
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/isSuccess';
import { createScrubber } from '@framework/storefront-api/scrubSecrets';
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import { AxiosError, isAxiosError } from 'axios';
import type { DocumentNode } from 'graphql';
import { g } from '@/core/guards/g';
import { SessionOverError } from '@/core/session/session';
import {
  CustomerAccountError,
  CustomerAccountErrorCode,
  TokenRefusedError,
  UnknownOutcomeError,
} from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import { customerAccountSmokeQuery } from './customer.documents';
import { discoveryService } from './discoveryService';
import { request } from './request';
import { getValidCustomerAccountAccessToken, markTokenRefused } from './session';
import { ThrottledError } from './throttling';

const { AuthExpired, CustomerAccountUserError } = CustomerAccountErrorCode;

export type CustomerAccountRequest<Data, Variables> = {
  query: DocumentNode | TypedDocument<Data, Variables>;
  /** Mutations are not retried here, since `changeAccount` decides that. */
  isMutation?: boolean;
} & (object extends Variables ? { variables?: NoInfer<Variables> } : { variables: NoInfer<Variables> });

const isResponse = g.object({ errors: g.array(g.object({ message: g.string() })).optional() });

/** Loads GraphQL's printer only for parsed documents: it is large, and the app's own documents are strings. */
const printDocument = async (query: DocumentNode | string): Promise<string> =>
  typeof query === 'string' ? query : (await import('graphql/language/printer')).print(query);

async function requestCustomerAccountGraphQL<Data, Variables>({
  query,
  variables,
}: CustomerAccountRequest<Data, Variables>): Promise<Data> {
  const text = await printDocument(query);
  const { shopDomain } = await getCustomerAccountConfig();
  const { graphql_api } = await discoveryService.getCustomerAccountApiConfig(shopDomain);
  const accessToken = await getValidCustomerAccountAccessToken();
  if (!accessToken) {
    throw new CustomerAccountError(AuthExpired, 'No customer account access token available.');
  }
  const {
    data: response,
    headers,
    status,
  } = await request({
    method: 'POST',
    url: graphql_api,
    data: JSON.stringify({ query: text, variables }),
    headers: {
      Accept: 'application/json',
      Authorization: accessToken,
      'Content-Type': 'application/json',
    },
  });
  if (isSuccess(status) && isThrottled(response)) throw new ThrottledError();
  if (status === 401) {
    markTokenRefused(accessToken);
    throw new TokenRefusedError(AuthExpired, 'Customer Account API request failed: 401');
  }
  if (!isSuccess(status)) {
    const ErrorClass = status >= 500 ? UnknownOutcomeError : CustomerAccountError;
    const code = status === 403 ? AuthExpired : CustomerAccountUserError;
    const cause = new GraphQLClientError({ headers: pickRetryHeaders(headers), status });
    throw new ErrorClass(code, `Customer Account API request failed: ${status}`, cause);
  }
  return getResponseData<Data>(response, createScrubber(variables, { accessToken }).scrubText);
}

/** Some throttled responses have status 200, which the HTTP client doesn't recognize. */
const isThrottled = (response: unknown): boolean =>
  isResponse(response) && response.errors?.some(({ message }) => message.includes('Throttled')) === true;

/** Returns the response's data, or throws an error without secrets, since its message may quote the request. */
function getResponseData<Data>(response: unknown, scrubText: (text: string) => string): Data {
  if (!isResponse(response)) {
    throw new UnknownOutcomeError(
      CustomerAccountUserError,
      'Customer Account API returned invalid response.',
    );
  }
  const data: unknown = Reflect.get(response, 'data');
  const [firstError] = response.errors ?? [];
  if (firstError) {
    // Without data, the whole request was refused.
    const ErrorClass = data === undefined ? CustomerAccountError : UnknownOutcomeError;
    throw new ErrorClass(CustomerAccountUserError, scrubText(firstError.message));
  }
  if (data === undefined || data === null) {
    throw new UnknownOutcomeError(CustomerAccountUserError, 'Customer Account API returned empty response.');
  }
  // The type comes from the service's schema, so the data isn't validated again.
  return data as Data;
}

/** A request that timed out is not retried: the shopper would wait twice as long. */
const isTimeout = (error: unknown): boolean => isAxiosError(error) && error.code === AxiosError.ECONNABORTED;

export class CustomerAccountClient {
  /**
   * Sends a request. Retries it once after a failure, unless it is a mutation or the service is busy. Renews a refused
   * token first.
   */
  async request<Data, Variables>(request: CustomerAccountRequest<Data, Variables>): Promise<Data> {
    try {
      return await requestCustomerAccountGraphQL(request);
    } catch (error) {
      const isFinal = error instanceof SessionOverError || readRetryAfter(error) || isTimeout(error);
      const canRetry = !request.isMutation || error instanceof TokenRefusedError;
      if (isFinal || !canRetry) throw error;
    }
    return requestCustomerAccountGraphQL(request);
  }

  smoke() {
    return this.request({ query: customerAccountSmokeQuery });
  }
}

export const customerAccountClient = new CustomerAccountClient();
