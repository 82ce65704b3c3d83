import { createEntityAdaptor, type EntityState } from '@framework/app-builder/store/entities';
import type { Lens } from '@framework/app-builder/store/lenses';
import { type Behavior, forEachRecord, reduceOn } from './behavior';
import type { ActionMatcher } from './recordActions';

/**
 * Returns the behaviors for an instance's entries, such as the products that components have requested. An entry exists
 * from the action `add` to the action `remove`.
 */
export const createEntryBehaviors = <
  R,
  F extends string,
  E extends Readonly<Record<F, string>>,
  A extends Readonly<Record<F, string>>,
>({
  add,
  behaviors,
  createInitialState,
  idField,
  lens,
  remove,
}: {
  idField: F;
  lens: Lens<R, EntityState<E>>;
  add: ActionMatcher<A>;
  remove: ActionMatcher<Readonly<Record<F, string>>>;
  createInitialState: (added: A) => E;
  behaviors: readonly Behavior<E>[];
}): readonly Behavior<R>[] => {
  const { lensedReducers } = createEntityAdaptor({ idSelector: (entry: E) => entry[idField], lens });
  return [
    forEachRecord({ behaviors, idField, lens }),
    reduceOn(add, (added) =>
      // A page may set an id as a number.
      lensedReducers.addOne(createInitialState({ ...added, [idField]: String(added[idField]) })),
    ),
    reduceOn(remove, (removed) => lensedReducers.removeOne(removed[idField])),
  ];
};
