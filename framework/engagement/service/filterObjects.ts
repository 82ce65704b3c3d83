import { isObject } from '@framework/guards/isObject';

/** Returns the objects in a list of the content, or an empty list if the value is not a list. */
export function filterObjects<T extends object>(list: readonly T[] = []): readonly T[] {
  const entries: readonly T[] = Array.isArray(list) ? list : [];
  return entries.filter((entry) => isObject(entry));
}
