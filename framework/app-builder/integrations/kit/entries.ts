import { createEntityAdaptor, type EntityState } from '@framework/app-builder/store/entities';
import type { Lens } from '@framework/app-builder/store/lenses';
import { type Behaviour, records, reduces } from './behaviour';
import type { Recognisable } from './recordActions';

/**
 * The behaviors that give an instance its entries, such as the products that components have asked for. An entry lasts
 * from the action `add` to the action `remove`.
 */
export const entries = <
  R,
  F extends string,
  E extends Readonly<Record<F, string>>,
  A extends Readonly<Record<F, string>>,
>({
  add,
  behaviours,
  createInitialState,
  idField,
  lens,
  remove,
}: {
  idField: F;
  lens: Lens<R, EntityState<E>>;
  add: Recognisable<A>;
  remove: Recognisable<Readonly<Record<F, string>>>;
  createInitialState: (added: A) => E;
  behaviours: readonly Behaviour<E>[];
}): readonly Behaviour<R>[] => {
  const { lensedReducers } = createEntityAdaptor({ idSelector: (entry: E) => entry[idField], lens });
  return [
    records({ behaviours, idField, lens }),
    reduces(add, (added) =>
      // A page may give an id as a number.
      lensedReducers.addOne(createInitialState({ ...added, [idField]: String(added[idField]) })),
    ),
    reduces(remove, (removed) => lensedReducers.removeOne(removed[idField])),
  ];
};
