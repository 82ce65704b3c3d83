import { siteStorage } from './siteStorage';

/** The tabs of a browser share what it keeps of the customer, and none of what they remember. */

const KEY = 'corla-customer-changed';

/** Tells the other tabs that somebody else uses the app from now on. */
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

/** A page for which the browser keeps nothing has no locks either. */
async function hasLocks(): Promise<boolean> {
  try {
    await navigator.locks.query();
    return true;
  } catch {
    return false;
  }
}

/** Runs the tasks of one name one after another, in whichever tab they are. */
export const takeTurns = async <T>(name: string, task: () => Promise<T>): Promise<T> =>
  (await hasLocks()) ? navigator.locks.request(name, task) : task();
