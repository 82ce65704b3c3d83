import { logError } from '@/core/logging/console';
import type { Predicate } from './g';

/** Returns the value if the guard accepts it, otherwise undefined. */
export function validate<T>(value: unknown, guard: Predicate<T>): T | undefined {
  return guard(value) ? value : undefined;
}

/** Parses JSON. Returns undefined if it is malformed, or if the guard rejects the value. */
export function parseJSON<T>(
  text: unknown,
  guard: Predicate<T>,
  { ignoreError = false }: { ignoreError?: boolean } = {},
): T | undefined {
  if (typeof text !== 'string') return undefined;
  try {
    const value: unknown = JSON.parse(text);
    if (guard(value)) return value;
    throw new Error('JSON value of an unexpected shape.');
  } catch (error) {
    if (!ignoreError) logError(error);
    return undefined;
  }
}
