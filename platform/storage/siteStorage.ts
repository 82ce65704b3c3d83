type Items = Record<string, string>;

/** A stand-in for the browser's storage. Like the original, it has its keys as members. */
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

/** Takes the values that the last page has left in its entry of the browser's history, which then is as it was. */
function takeFromLastPage(): Items | undefined {
  const { before, unstored } = globalThis.history?.state ?? {};
  if (unstored) history.replaceState(before, '');
  return unstored;
}

const standIn: Pick<Storage, keyof typeof forThisPage> = Object.assign(
  Object.create(forThisPage),
  takeFromLastPage(),
);

/** The browser's storage. If the shopper does not allow it, values are kept only while the page is open. */
export function siteStorage(): typeof standIn {
  try {
    return localStorage;
  } catch {
    return standIn;
  }
}

/** The values that are lost with the page; nothing where the browser stores them. */
export const getUnstored = (): object | undefined => (siteStorage() === standIn ? { ...standIn } : undefined);
