import { logSentryError } from '@/core/logging/crashReports';
import { getDataFromError } from '@/core/logging/dataFromError';

/** Reports each query and mutation that has failed after all its attempts. */

export function handleQueryError(error: unknown, name: string): void {
  logSentryError(error, name, { data: getDataFromError(error) });
}

export function handleMutationError(error: unknown, name: string, variables: unknown): void {
  logSentryError(error, name, { data: { ...getDataFromError(error), variables } });
}
