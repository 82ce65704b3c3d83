import type { Breadcrumb, ClientOptions, CrashFilters, ReportDetails } from './crashReporting.types';
import { record } from './recorded';

let filters: CrashFilters = { beforeBreadcrumb: (breadcrumb) => breadcrumb, beforeSend: (event) => event };

export async function startClient(given: ClientOptions): Promise<void> {
  filters = given;
}

export function addBreadcrumb(breadcrumb: Breadcrumb): void {
  const kept = filters.beforeBreadcrumb(breadcrumb);
  if (kept) record('crashReporting', 'addBreadcrumb', kept);
}

export function captureError(error: Error, details: ReportDetails, originalException: unknown): void {
  const event = { exception: { values: [{ type: error.name, value: error.message }] }, ...details };
  const kept = filters.beforeSend(event, { originalException });
  if (kept) record('crashReporting', 'captureError', kept);
}

/** Nothing to do: a browser sends no reports. */
export function registerNavigation(_container: unknown): void {}
