import { logSentryError } from '@/core/logging/crashReports';
import { getDataFromError } from '@/core/logging/dataFromError';

/* Reports each query and mutation that has failed after all its retries. */

export function handleQueryError(error: unknown, name: string): void {
  logSentryError(error, name, { data: getDataFromError(error) });
}

/** Reports a mutation's `meta`, or else its variables. With `meta`, an error is reported even if it already was. */
export function handleMutationError(error: unknown, name: string, variables: unknown, meta?: object): void {
  const data = { ...getDataFromError(error), ...(meta ?? { variables }) };
  logSentryError(error, name, { data, allowDuplicate: meta !== undefined });
}
