/** Runs tasks with the same name one after another, across all tabs of the browser. */
export const runExclusiveAcrossBrowserTabs = <T>(name: string, task: () => Promise<T>): Promise<T> =>
  navigator.locks.request(name, task);
