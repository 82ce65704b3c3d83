/**
 * Starts the task at once and ignores the name, since Android has no browser tabs.
 */
export const runExclusiveAcrossBrowserTabs = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();
