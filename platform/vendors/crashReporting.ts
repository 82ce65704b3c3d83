import type { Breadcrumb, ClientOptions, CrashFilters, ReportDetails } from './crashReporting.types';
import { record } from './recorded';

let filters: CrashFilters = { beforeBreadcrumb: (breadcrumb) => breadcrumb, beforeSend: (event) => event };

export async function startClient(options: ClientOptions): Promise<void> {
  filters = options;
}

export function addBreadcrumb(breadcrumb: Breadcrumb): void {
  const filtered = filters.beforeBreadcrumb(breadcrumb);
  if (filtered) record('crashReporting', 'addBreadcrumb', filtered);
}

export function captureError(error: Error, details: ReportDetails, originalException: unknown): void {
  const event = { exception: { values: [{ type: error.name, value: error.message }] }, ...details };
  const filtered = filters.beforeSend(event, { originalException });
  if (filtered) record('crashReporting', 'captureError', filtered);
}

/** Does nothing, since browsers send no reports. */
export function registerNavigation(_container: unknown): void {}
