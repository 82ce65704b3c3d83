import { isObject } from '@framework/guards/isObject';

/** Returns the objects of a list in the content, or an empty list if editors left something else in its place. */
export function listRecords<T extends object>(list: readonly T[] = []): readonly T[] {
  const entries: readonly T[] = Array.isArray(list) ? list : [];
  return entries.filter((entry) => isObject(entry));
}
