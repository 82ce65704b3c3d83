export const runExclusiveAcrossTabs = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();
