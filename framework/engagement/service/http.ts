import { createHttpClient } from '@framework/http/createHttpClient';
import { type AxiosInstance, type CreateAxiosDefaults, isAxiosError } from 'axios';

/**
 * A client of one of the feed's services. A status outside 200 to 299 is a failure. Posts say where some requests go: a
 * phone would send the web views' cookies along, and so ask as the customer who is signed in there.
 */
export const createServiceClient = (options: CreateAxiosDefaults): AxiosInstance =>
  createHttpClient({ withCredentials: false, ...options });

/** One part of a path: whatever a value holds, it leads nowhere else. */
export const path = (parts: TemplateStringsArray, ...values: readonly (string | number)[]): string =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

const NOT_THERE = [400, 404, 410];

/** Whether a request got no word on what it asked for, so that it is worth another try. */
export const isUnanswered = (error: unknown): boolean =>
  isAxiosError(error) && !NOT_THERE.includes(error.response?.status ?? 0);

/** What may be written down of a failed request: not its headers, which hold the key. */
export const describeFailure = (error: unknown): object =>
  isAxiosError(error)
    ? { message: error.message, status: error.response?.status, body: error.response?.data }
    : { message: String(error) };
