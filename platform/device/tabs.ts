import { siteStorage } from '@platform/storage/siteStorage';
import type { Shared } from './tabs.types';

/** Keeps the tabs of a browser in line. They share the stored data of the customer, but not their memory. */

const getKey = (shared: Shared) => `corla-${shared}-changed`;

/** Tells the other tabs that the customer or the bag has changed. */
export function tellTabs(shared: Shared): void {
  try {
    siteStorage().setItem(getKey(shared), crypto.randomUUID());
  } catch (error) {
    console.error(error);
  }
}

export function onToldByTab(shared: Shared, listener: () => void): void {
  addEventListener('storage', ({ key }) => key === getKey(shared) && listener());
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
