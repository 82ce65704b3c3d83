import { fail, ok } from '@framework/results/results';
import type { DataSourceResult, IntegrationFailure } from './failures';

const DATA_HAS_NO_ID: IntegrationFailure = { errors: [{ message: 'Data has no id.' }] };

export const validateHasId = <T extends { id?: unknown }>(
  value: T | null | undefined,
  failure = DATA_HAS_NO_ID,
): DataSourceResult<T> => (value?.id ? ok(value) : fail(failure));
