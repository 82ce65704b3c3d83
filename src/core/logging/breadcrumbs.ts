import { isObject } from '@framework/guards/isObject';
import { addBreadcrumb } from '@platform/vendors/crashReporting';
import { redact } from './redact';

/**
 * The maximum depth of a breadcrumb's data: the crash-report service drops deeper levels, and responses can be large.
 */
const MAX_DEPTH = 3;

type Options = {
  category?: string;
  type?: string;
  data?: unknown;
};

/** Wraps data that isn't a record, since reports only accept records. */
export const toRecord = (data: unknown): Record<string, unknown> => (isObject(data) ? data : { data });

/** Adds a breadcrumb to crash reports, with a copy of the current data. */
export function logSentryBreadcrumb(message: string, options: Options = {}): void {
  const { category = 'info', type = 'info', data } = options;
  const copy = data === undefined ? undefined : redact(toRecord(data), MAX_DEPTH);
  addBreadcrumb({ message, category, type, ...(copy && { data: copy }) });
}

/** Adds a breadcrumb for the start or the end of an operation. */
export const logTransaction = (message: string, category: string, data: unknown): void =>
  logSentryBreadcrumb(message, { category, type: 'transaction', data });
