/** Freezes a record, but not the records inside it. */
export const createReadonlyRecord = <T extends object>(record: T): Readonly<T> => Object.freeze(record);
