import type { Stateful } from '../store/stateful';

/** Records by id, in the order in which they were added. */
export type Records<R> = ReadonlyMap<string, R>;

/** The id of a record as set by a page. Without an id, the first record is used. */
export type OptionalId = string | null;

export const findRecord = <R>(records: Records<R> | undefined, id?: OptionalId): R | undefined =>
  // A page may set an id as a number.
  id === undefined || id === null ? records?.values().next().value : records?.get(String(id));

/** Adds a record, unless there is one with this id. `create` receives access to it, for the record's own functions. */
export function addRecord<R>(
  records: Stateful<Records<R> | undefined>,
  idOnPage: string,
  create: (record: Stateful<R>, id: string) => R,
): void {
  const id = String(idOnPage);
  if (records.state?.has(id)) return;
  const record: Stateful<R> = {
    get state() {
      return records.state?.get(id) as R;
    },
    setState: (state) => records.setState(new Map(records.state).set(id, state)),
  };
  record.setState(create(record, id));
}

/** Joins lists. Of several items with the same id, the last one stays, in the place of the first. */
export const joinById = <T extends { readonly id: string | number }>(
  ...lists: readonly (readonly T[])[]
): readonly T[] => [...new Map(lists.flat().map((item) => [String(item.id), item])).values()];
