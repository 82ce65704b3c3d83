import { logSentryError } from '@/core/logging/crashReports';
import { getDataFromError } from '@/core/logging/dataFromError';

/* Reports each query and mutation that has failed after all its retries. */

export function handleQueryError(error: unknown, name: string): void {
  logSentryError(error, name, { data: getDataFromError(error) });
}

/** Reports the variables if there are any, even if the service's own report was sent before. */
export function handleMutationError(error: unknown, name: string, variables: unknown, about?: object): void {
  const data = { ...getDataFromError(error), ...(about ?? { variables }) };
  logSentryError(error, name, { data, isRepeated: about !== undefined });
}
