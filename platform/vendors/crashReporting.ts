import type { Breadcrumb, CrashFilters, CrashReportingOptions, ReportDetails } from './crashReporting.types';
import { recordCall } from './recordedCalls';

let filters: CrashFilters = { beforeBreadcrumb: (breadcrumb) => breadcrumb, beforeSend: (event) => event };

export async function initCrashReporting(options: CrashReportingOptions): Promise<void> {
  filters = options;
}

export function addBreadcrumb(breadcrumb: Breadcrumb): void {
  const filtered = filters.beforeBreadcrumb(breadcrumb);
  if (filtered) recordCall('crashReporting', 'addBreadcrumb', filtered);
}

export function captureError(error: Error, details: ReportDetails, originalException: unknown): void {
  const event = { exception: { values: [{ type: error.name, value: error.message }] }, ...details };
  const filtered = filters.beforeSend(event, { originalException });
  if (filtered) recordCall('crashReporting', 'captureError', filtered);
}

/** Does nothing, since browsers send no reports. */
export function registerNavigation(_container: unknown): void {}
