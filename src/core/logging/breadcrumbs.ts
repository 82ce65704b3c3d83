import { addBreadcrumb } from '@platform/vendors/crashReporting';
import { g } from '@/core/guards/g';
import { logDev } from './console';
import { redact } from './redact';

/**
 * The maximum depth of a breadcrumb's data: the crash-report service drops deeper levels, and responses can be large.
 */
const MAX_DEPTH = 3;

type Options = {
  category?: string;
  type?: string;
  data?: unknown;
  /** Omits the breadcrumb from the developers' log, if that already has the message. */
  noLogDev?: boolean;
};

export const isRecord = g.record(g.unknown());

/** Wraps data that isn't a record, since reports only accept records. */
export const toRecord = (data: unknown): Record<string, unknown> => (isRecord(data) ? data : { data });

/** Adds a breadcrumb to crash reports, with a copy of the current data. */
export function logSentryBreadcrumb(message: string, options: Options = {}): void {
  const { category = 'info', type = 'info', data, noLogDev } = options;
  const copy = data === undefined ? undefined : redact(toRecord(data), MAX_DEPTH);
  addBreadcrumb({ message, category, type, ...(copy && { data: copy }) });
  if (!noLogDev) logDev('Breadcrumb:', message, data);
}

/** Adds a breadcrumb for the start or the end of an operation, without a line in the developers' log. */
export const logTransaction = (message: string, category: string, data: unknown): void =>
  logSentryBreadcrumb(message, { category, type: 'transaction', data, noLogDev: true });
