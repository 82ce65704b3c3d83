import { isObject } from '@framework/guards/isObject';

const isKey = (value: unknown): value is number | string =>
  typeof value === 'string' || typeof value === 'number';

/**
 * Returns the keys for the rows of a list: the id of each item, or else its key, or else its index. They are unique,
 * since React would mix up rows with the same key.
 */
export function getRowKeys(items: readonly unknown[]): string[] {
  const usedKeys = new Set<string>();
  return items.map((item, index) => {
    const { id, key } = isObject(item) ? item : {};
    let rowKey = String([id, key].find(isKey) ?? index);
    while (usedKeys.has(rowKey)) rowKey = `${rowKey} ${index}`;
    usedKeys.add(rowKey);
    return rowKey;
  });
}
