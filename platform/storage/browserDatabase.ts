type Run<T> = (store: IDBObjectStore) => IDBRequest<T>;

/** Opens one of the browser's databases lazily, at the first request to it. */
export function openBrowserDatabase<Store extends string>(name: string, stores: readonly Store[]) {
  let database: Promise<IDBDatabase> | undefined;

  const open = () =>
    new Promise<IDBDatabase>((resolve, reject) => {
      const opening = indexedDB.open(name, 1);
      opening.onupgradeneeded = () => {
        for (const store of stores) opening.result.createObjectStore(store);
      };
      opening.onsuccess = () => resolve(opening.result);
      opening.onerror = () => reject(opening.error);
    });

  return async <T>(store: Store, mode: IDBTransactionMode, run: Run<T>): Promise<T> => {
    database ??= open();
    const openDatabase = await database;
    return new Promise((resolve, reject) => {
      const transaction = openDatabase.transaction(store, mode);
      const request = run(transaction.objectStore(store));
      // A full disk rejects a value only now, after the request itself has succeeded.
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
    });
  };
}
