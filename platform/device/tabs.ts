import { siteStorage } from '@platform/storage/siteStorage';
import type { Shared } from './tabs.types';

/** Keeps the tabs of a browser in step. They share the customer's stored data, but not what each holds in its memory. */

const getKey = (shared: Shared) => `corla-${shared}-changed`;

/** Notifies the other tabs that the customer has changed. Nothing stays stored. */
export function notifyTabs(shared: Shared): void {
  try {
    siteStorage().setItem(getKey(shared), '');
    siteStorage().removeItem(getKey(shared));
  } catch (error) {
    console.error(error);
  }
}

/** Calls the listener when another tab has changed something. */
export function onTabNotification(shared: Shared, listener: () => void): void {
  addEventListener('storage', ({ key, newValue }) => {
    if (key === getKey(shared) && newValue !== null) listener();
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

/** Runs tasks with the same name one after another, across all tabs. A browser may refuse the lock: then the task runs without. */
export async function runExclusiveAcrossTabs<T>(name: string, task: () => Promise<T>): Promise<T> {
  if (!(await hasLocks())) return task();
  let hasBegun = false;
  const run = () => {
    hasBegun = true;
    return task();
  };
  return navigator.locks.request(name, run).catch((error) => {
    if (hasBegun) throw error;
    return task();
  });
}
