import { pickRetryHeaders, readRetryAfter } from '@framework/http/readRetryAfter';
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/http';
import { createScrubber } from '@framework/storefront-api/scrubSecrets';
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import { AxiosError, isAxiosError } from 'axios';
import { g } from '@/core/guards/g';
import { SessionOverError } from '@/core/session/session';
import {
  CustomerAccountError,
  CustomerAccountErrorCode,
  TokenRefusedError,
  UnknownOutcomeError,
} from './CustomerAccountError';
import { getCustomerAccountConfig } from './config';
import { discoveryService } from './discoveryService';
import { request } from './request';
import { getValidCustomerAccountAccessToken, markTokenRefused } from './session';
import { ThrottledError } from './throttling';

const { AuthExpired, CustomerAccountUserError } = CustomerAccountErrorCode;

export type CustomerAccountRequest<Data, Variables> = {
  query: TypedDocument<Data, Variables>;
  /** Mutations are not retried here, since `changeAccount` decides that. */
  isMutation?: boolean;
} & (object extends Variables ? { variables?: NoInfer<Variables> } : { variables: NoInfer<Variables> });

const isResponse = g.object({ errors: g.array(g.object({ message: g.string() })).optional() });

async function sendRequest<Data, Variables>({
  query,
  variables,
}: CustomerAccountRequest<Data, Variables>): Promise<Data> {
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
    data: JSON.stringify({ query, variables }),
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

/**
 * Sends a request to the customer's account at the shop. Retries it once after a failure, unless it is a mutation or
 * the service is busy. Renews a refused token first.
 */
export async function requestCustomerAccount<Data, Variables>(
  request: CustomerAccountRequest<Data, Variables>,
): Promise<Data> {
  try {
    return await sendRequest(request);
  } catch (error) {
    const isFinal = error instanceof SessionOverError || readRetryAfter(error) || isTimeout(error);
    const canRetry = !request.isMutation || error instanceof TokenRefusedError;
    if (isFinal || !canRetry) throw error;
  }
  return sendRequest(request);
}
