import { isObject } from '@framework/guards/isObject';

/** How a failed call is kept: an error's name and message, or what a service said of it. */
export function failureText(failure: unknown): string {
  if (isObject(failure) && Array.isArray(failure.errors)) {
    return failure.errors.flatMap((error) => (isObject(error) ? [String(error.message)] : [])).join('; ');
  }
  return String(failure);
}
