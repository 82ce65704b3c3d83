import { addBreadcrumb } from '@platform/crashReporting';
import { g } from '@/core/guards/g';
import { logDev } from './console';
import { stripPrivate } from './stripPrivate';

/** The service keeps no more of a breadcrumb, and whole answers pass through here. */
const LEVELS = 3;

type Options = {
  category?: string;
  type?: string;
  data?: unknown;
  /** For what the developers' log says by itself. */
  noLogDev?: boolean;
};

export const isRecord = g.record(g.unknown());

/** Reports attach records only. */
export const toRecord = (data: unknown): Record<string, unknown> => (isRecord(data) ? data : { data });

/** Notes a step on the way to a crash, with the data as it is now. */
export function logSentryBreadcrumb(message: string, options: Options = {}): void {
  const { category = 'info', type = 'info', data, noLogDev } = options;
  const copy = data === undefined ? undefined : stripPrivate(toRecord(data), LEVELS);
  addBreadcrumb({ message, category, type, ...(copy && { data: copy }) });
  if (!noLogDev) logDev('Breadcrumb:', message, data);
}

/** Notes where a piece of work starts or is done; the developers' log has it by itself. */
export const logTransaction = (message: string, category: string, data: unknown): void =>
  logSentryBreadcrumb(message, { category, type: 'transaction', data, noLogDev: true });
