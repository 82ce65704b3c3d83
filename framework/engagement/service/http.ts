import { readingHeaders } from '@platform/network/requestHeaders';
import { isAxiosError } from 'axios';

/** The settings of a POST that only reads. */
export const READING = { headers: readingHeaders, onlyReads: true };

/** A path with its values escaped, so that a slash in one can't lead to another path. */
export const path = (parts: TemplateStringsArray, ...values: readonly (string | number)[]): string =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

const NOT_THERE = [400, 404, 410];

/** Whether a request failed without a clear answer, so that it is worth another try. */
export const isUnanswered = (error: unknown): boolean =>
  isAxiosError(error) && !NOT_THERE.includes(error.response?.status ?? 0);

/** The facts of a failed request that may be logged. Its headers may not: they hold the key. */
export const describeFailure = (error: unknown): object =>
  isAxiosError(error)
    ? { message: error.message, status: error.response?.status, body: error.response?.data }
    : { message: String(error) };
