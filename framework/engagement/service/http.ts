import { createHttpClient } from '@framework/http/createHttpClient';
import { readingHeaders } from '@platform/network/requestHeaders';
import { type AxiosInstance, type CreateAxiosDefaults, isAxiosError } from 'axios';

/**
 * Makes a client for one of the feed's services. A status outside 200 to 299 is a failure. No cookies are sent: some
 * addresses come from posts, and a phone would send the cookies of the web views, where the customer is signed in.
 */
export const createServiceClient = (options: CreateAxiosDefaults): AxiosInstance =>
  createHttpClient({ withCredentials: false, ...options });

/** The settings of a POST that only reads. */
export const READING = { headers: readingHeaders, onlyReads: true };

/** A path with its values escaped, so that a slash in one can't lead to another path. */
export const path = (parts: TemplateStringsArray, ...values: readonly (string | number)[]): string =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

const NOT_THERE = [400, 404, 410];

/** Whether a request failed without a clear answer, so that it is worth another try. */
export const isUnanswered = (error: unknown): boolean =>
  isAxiosError(error) && !NOT_THERE.includes(error.response?.status ?? 0);

/** Whether a request failed because its service is busy or broken, and not for want of a connection. */
export const isRefused = (error: unknown): boolean =>
  isAxiosError(error)
    ? error.response !== undefined
    : error instanceof Error && error.cause !== undefined && isRefused(error.cause);

/** The facts of a failed request that may be logged. Its headers may not: they hold the key. */
export const describeFailure = (error: unknown): object =>
  isAxiosError(error)
    ? { message: error.message, status: error.response?.status, body: error.response?.data }
    : { message: String(error) };
