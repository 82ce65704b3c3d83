import { isObject } from '@framework/guards/isObject';

const isKey = (value: unknown): value is number | string =>
  typeof value === 'string' || typeof value === 'number';

/** Returns an item's id, or else its key, or else its index. */
export function DEFAULT_KEY_EXTRACTOR(item: unknown, index: number): string {
  const { id, key } = isObject(item) ? item : {};
  return String([id, key].find(isKey) ?? index);
}

/** Returns unique keys for the rows of a list. React would mix up rows with the same key. */
export function getRowKeys(items: readonly unknown[]): string[] {
  const usedKeys = new Set<string>();
  return items.map((item, index) => {
    let key = DEFAULT_KEY_EXTRACTOR(item, index);
    while (usedKeys.has(key)) key = `${key} ${index}`;
    usedKeys.add(key);
    return key;
  });
}
