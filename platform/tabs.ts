import { siteStorage } from './siteStorage';

/** Keeps the tabs of a browser in line. They share the stored data of the customer, but not their memory. */

const KEY = 'corla-customer-changed';

/** Tells the other tabs that the customer has changed. */
export function tellTabs(): void {
  try {
    siteStorage().setItem(KEY, crypto.randomUUID());
  } catch (error) {
    console.error(error);
  }
}

export function onToldByTab(listener: () => void): void {
  addEventListener('storage', ({ key }) => key === KEY && listener());
}

/** Whether the browser has locks. Pages that may not store data have none. */
async function hasLocks(): Promise<boolean> {
  try {
    await navigator.locks.query();
    return true;
  } catch {
    return false;
  }
}

/** Runs tasks with the same name one after another, across all tabs. */
export const takeTurns = async <T>(name: string, task: () => Promise<T>): Promise<T> =>
  (await hasLocks()) ? navigator.locks.request(name, task) : task();
