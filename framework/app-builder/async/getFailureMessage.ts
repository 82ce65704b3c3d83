import { isObject } from '@framework/guards/isObject';

/** Returns the message for a failed call: the name and message of an error, or the messages of the service. */
export function getFailureMessage(failure: unknown): string {
  if (isObject(failure) && Array.isArray(failure.errors)) {
    return failure.errors.flatMap((error) => (isObject(error) ? [String(error.message)] : [])).join('; ');
  }
  return String(failure);
}
