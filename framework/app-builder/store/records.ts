/** A store, or a part of its state, such as a product or its price. */
export type Stateful<T> = { getState(): T; setState(state: T): void };

export const update = <R extends object>(record: Stateful<R>, changes: Partial<R>): void =>
  record.setState({ ...record.getState(), ...changes });

export const field = <R extends object, K extends keyof R>(record: Stateful<R>, name: K): Stateful<R[K]> => ({
  getState: () => record.getState()[name],
  setState: (value) => record.setState({ ...record.getState(), [name]: value }),
});

/** Records by id, in the order in which they were added. */
export type Records<R> = ReadonlyMap<string, R>;

/** Finds a record by its id, or returns the first one if a page sets no id. */
export const findRecord = <R>(records?: Records<R>, id?: string): R | undefined =>
  id === undefined ? records?.values().next().value : records?.get(id);

/** Adds a record, unless there is one with this id. `create` receives access to it, for the record's own functions. */
export function addRecord<R>(
  records: Stateful<Records<R>>,
  id: string,
  create: (record: Stateful<R>) => R,
): void {
  if (records.getState().has(id)) return;
  const record: Stateful<R> = {
    getState: () => records.getState().get(id) as R,
    setState: (state) => records.setState(new Map(records.getState()).set(id, state)),
  };
  record.setState(create(record));
}
