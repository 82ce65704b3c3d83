import { isObject } from '@framework/guards/isObject';
import { pickRetryHeaders } from '@framework/http/readRetryAfter';
import { type AxiosResponse, isAxiosError } from 'axios';
import { type FailedResponse, GraphQLClientError, type GraphQLFault } from './GraphQLClientError';
import { type HttpClient, isSuccess, withoutRequest } from './http';
import { createScrubber } from './scrubSecrets';
import type { RequestArguments, TypedDocument } from './TypedDocument';

const isFault = (value: unknown): value is GraphQLFault =>
  isObject(value) && typeof value.message === 'string';

/**
 * Parses the data, errors, or both from a response's body. A body that is not a GraphQL response is returned as text.
 */
function parseResponse(text: string): Omit<FailedResponse, 'status'> {
  try {
    const response: unknown = JSON.parse(text);
    if (!isObject(response)) return { error: text };
    const { data, errors } = response;
    const faults = Array.isArray(errors) ? errors.filter(isFault) : [];
    if (faults.length > 0) return { data, errors: faults };
    if (isObject(data)) return { data };
  } catch {
    // The body is not JSON, for example a gateway's web page.
  }
  return { error: text };
}

export type Headers = Readonly<Record<string, string>>;
export type RawResponse<Data> = { data: Data; headers: Record<string, string> };

export type GraphQLClient = {
  /** Returns the response's data. */
  request<Data, Variables, Name extends PropertyKey = never>(
    document: TypedDocument<Data, Variables>,
    ...args: RequestArguments<Variables, Name, [headers?: Headers, signal?: AbortSignal]>
  ): Promise<Data>;
  /** Returns the response's data and the headers of the response. */
  rawRequest<Data, Variables, Name extends PropertyKey = never>(
    document: TypedDocument<Data, Variables>,
    ...args: RequestArguments<Variables, Name, [headers?: Headers, signal?: AbortSignal]>
  ): Promise<RawResponse<Data>>;
};

type Scrubber = ReturnType<typeof createScrubber>;

/** Removes an invalid variable from an error, because the storefront quotes its whole value. */
function withoutVariable(fault: GraphQLFault, { scrubRecord, scrubText }: Scrubber): GraphQLFault {
  const copy: GraphQLFault = { ...scrubRecord(fault), message: scrubText(fault.message) };
  if (isObject(copy.extensions)) delete copy.extensions.value;
  return copy;
}

const operationName = (document: string) => document.match(/^\s*(?:query|mutation)\s+(\w+)/)?.[1];

/** Sends GraphQL documents to a URL. The HTTP client's headers and interceptors apply to every request. */
export function createGraphQLClient(url: string, http: HttpClient): GraphQLClient {
  async function send(
    document: string,
    variables: object | undefined,
    headers: Headers,
    signal?: AbortSignal,
  ): Promise<AxiosResponse> {
    try {
      return await http.request({
        method: 'POST',
        signal,
        url,
        data: JSON.stringify({ query: document, variables, operationName: operationName(document) }),
        headers: {
          Accept: 'application/graphql-response+json, application/json',
          'Content-Type': 'application/json',
          ...headers,
        },
        // Phones pass binary data as Base64, which JavaScript would have to decode byte by byte.
        responseType: 'text',
      });
    } catch (error) {
      if (!isAxiosError(error)) throw error;
      // A response with an error status is parsed below, like any other.
      if (error.response) return error.response;
      error.message = createScrubber(variables, error.config?.headers).scrubText(error.message);
      throw withoutRequest(error);
    }
  }

  async function rawRequest<Data>(
    document: string,
    variables?: object,
    headers: Headers = {},
    signal?: AbortSignal,
  ) {
    const response = await send(document, variables, headers, signal);
    const { data, errors, error } = parseResponse(response.data);
    if (errors || error !== undefined || !isSuccess(response.status)) {
      const scrubber = createScrubber(variables, response.config.headers);
      throw new GraphQLClientError({
        data,
        errors: errors?.map((fault) => withoutVariable(fault, scrubber)),
        error: error && scrubber.scrubText(error),
        headers: pickRetryHeaders(response.headers),
        status: response.status,
      });
    }
    return {
      // The type is generated from the storefront's schema, so the data is not validated here.
      data: data as Data,
      headers: Object.fromEntries(
        Object.entries(response.headers).map(([name, value]) => [name, String(value)]),
      ),
    };
  }

  return {
    rawRequest,
    request: async <Data>(document: string, variables?: object, headers?: Headers, signal?: AbortSignal) =>
      (await rawRequest<Data>(document, variables, headers, signal)).data,
  };
}
