import type { Shared } from './tabs.types';

export const notifyTabs = (_shared: Shared): void => {};

export const onTabNotification = (_shared: Shared, _listener: () => void): void => {};

export const runExclusiveAcrossTabs = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();
