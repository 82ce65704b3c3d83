import type { Shared } from './tabs.types';

export const notifyTabs = (_shared: Shared, _ids?: readonly string[]): void => {};

export const onTabNotification = (_shared: Shared, _listener: (ids: readonly string[]) => void): void => {};

export const runExclusiveAcrossTabs = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();
