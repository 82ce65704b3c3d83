import type { Shared } from './tabs.types';

export const tellTabs = (_shared: Shared): void => {};

export const onToldByTab = (_shared: Shared, _listener: () => void): void => {};

export const takeTurns = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();
