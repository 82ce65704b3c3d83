import { isObject } from '@framework/guards/isObject';

/** The records of a list in the content, or none where its editors have left something else in their place. */
export function listRecords<T extends object>(list: readonly T[] = []): readonly T[] {
  const entries: readonly T[] = Array.isArray(list) ? list : [];
  return entries.filter((entry) => isObject(entry));
}
