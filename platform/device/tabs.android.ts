import type { Shared } from './tabs.types';

export const tellTabs = (_shared: Shared, _ids?: readonly string[]): void => {};

export const onToldByTab = (_shared: Shared, _listener: (ids: readonly string[]) => void): void => {};

export const takeTurns = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();
