import { isObject } from '@framework/guards/isObject';

const isKey = (value: unknown): value is number | string =>
  typeof value === 'string' || typeof value === 'number';

/** What an item of a list goes by: its id, else its key, else its place. */
export function DEFAULT_KEY_EXTRACTOR(item: unknown, index: number): string {
  const { id, key } = isObject(item) ? item : {};
  return String([id, key].find(isKey) ?? index);
}

/** The same, but of several items with one key only the first keeps it: React would mix up their rows. */
export function getRowKeys(items: readonly unknown[]): string[] {
  const taken = new Set<string>();
  return items.map((item, index) => {
    let key = DEFAULT_KEY_EXTRACTOR(item, index);
    while (taken.has(key)) key = `${key} ${index}`;
    taken.add(key);
    return key;
  });
}
