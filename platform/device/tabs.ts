import { siteStorage } from '@platform/storage/siteStorage';
import type { Shared } from './tabs.types';

/** Keeps the tabs of a browser in line. They share the stored data of the customer, but not their memory. */

const getKey = (shared: Shared) => `corla-${shared}-changed`;

/** Tells the other tabs that the customer or the bag has changed, and what in it, by ids. Nothing of that stays stored. */
export function notifyTabs(shared: Shared, ids: readonly string[] = []): void {
  try {
    siteStorage().setItem(getKey(shared), ids.join(' '));
    siteStorage().removeItem(getKey(shared));
  } catch (error) {
    console.error(error);
  }
}

export function onTabNotification(shared: Shared, listener: (ids: readonly string[]) => void): void {
  addEventListener('storage', ({ key, newValue }) => {
    if (key === getKey(shared) && newValue !== null) listener(newValue.split(' '));
  });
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
export const runExclusiveAcrossTabs = async <T>(name: string, task: () => Promise<T>): Promise<T> =>
  (await hasLocks()) ? navigator.locks.request(name, task) : task();
