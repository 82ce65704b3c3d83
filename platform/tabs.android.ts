export const tellTabs = (): void => {};

export const onToldByTab = (_listener: () => void): void => {};

export const takeTurns = <T>(_name: string, task: () => Promise<T>): Promise<T> => task();
