/** The same record, whose own entries can no longer be changed. */
export const createReadonlyRecord = <T extends object>(record: T): Readonly<T> => Object.freeze(record);
