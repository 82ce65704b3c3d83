type Items = Record<string, string>;

/** Stands in for the browser's store, and lists its keys as its own members, too. */
const forThisPage = {
  getItem(this: Items, key: string): string | null {
    return this[key] ?? null;
  },
  setItem(this: Items, key: string, value: string): void {
    this[key] = value;
  },
  removeItem(this: Items, key: string): void {
    Reflect.deleteProperty(this, key);
  },
};

const standIn: Pick<Storage, keyof typeof forThisPage> = Object.create(forThisPage);

/** The browser's store of texts. Where the shopper allows none, what is kept in it lasts as long as the page. */
export function siteStorage(): typeof standIn {
  try {
    return localStorage;
  } catch {
    return standIn;
  }
}
