import { logSentryError } from '@/core/logging/crashReports';
import { getDataFromError } from '@/core/logging/dataFromError';

/** Every query and mutation that has failed for good becomes a crash report. */

export function handleQueryError(error: unknown, name: string): void {
  logSentryError(error, name, { data: getDataFromError(error) });
}

export function handleMutationError(error: unknown, name: string, variables: unknown): void {
  logSentryError(error, name, { data: { ...getDataFromError(error), variables } });
}
