import { isAxiosError } from 'axios';

/** The options of a POST request that only reads data. */
export const READ_OPTIONS = { isIdempotent: true };

/** Builds a path with escaped values, so that a slash in one can't lead to another path. */
export const path = (parts: TemplateStringsArray, ...values: readonly (string | number)[]): string =>
  String.raw({ raw: parts }, ...values.map(encodeURIComponent));

const PERMANENT_ERRORS = [400, 404, 410];

/** Returns whether a request failed without a clear response, so that a retry makes sense. */
export const isRetryableError = (error: unknown): boolean =>
  isAxiosError(error) && !PERMANENT_ERRORS.includes(error.response?.status ?? 0);

/** Returns the details of a failed request for the log. */
export const describeFailure = (error: unknown): object =>
  isAxiosError(error)
    ? { message: error.message, status: error.response?.status, body: error.response?.data }
    : { message: String(error) };
