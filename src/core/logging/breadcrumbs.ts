import { addBreadcrumb } from '@platform/vendors/crashReporting';
import { g } from '@/core/guards/g';
import { logDev } from './console';
import { stripPrivate } from './stripPrivate';

/** How deep a breadcrumb's data may be: the crash-report service drops deeper levels, and answers can be large. */
const LEVELS = 3;

type Options = {
  category?: string;
  type?: string;
  data?: unknown;
  /** Leaves the breadcrumb out of the developers' log, when that has the message already. */
  noLogDev?: boolean;
};

export const isRecord = g.record(g.unknown());

/** Wraps data that is no record, since reports attach records only. */
export const toRecord = (data: unknown): Record<string, unknown> => (isRecord(data) ? data : { data });

/** Leaves a breadcrumb for crash reports, with a copy of the data as it is now. */
export function logSentryBreadcrumb(message: string, options: Options = {}): void {
  const { category = 'info', type = 'info', data, noLogDev } = options;
  const copy = data === undefined ? undefined : stripPrivate(toRecord(data), LEVELS);
  addBreadcrumb({ message, category, type, ...(copy && { data: copy }) });
  if (!noLogDev) logDev('Breadcrumb:', message, data);
}

/** Leaves a breadcrumb for the start or the end of a piece of work, but no line in the developers' log. */
export const logTransaction = (message: string, category: string, data: unknown): void =>
  logSentryBreadcrumb(message, { category, type: 'transaction', data, noLogDev: true });
