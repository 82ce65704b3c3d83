import {
  createEntityAdaptor,
  defaultIdSelector,
  EMPTY_ENTITY_STATE,
  type EntityState,
  selectEntity,
} from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import type { Updater } from '@framework/app-builder/store/reducers';

/** Finds the record with an id, or the first record if there is no id. */
export const getDefaultedEntity =
  (id?: string | number | null) =>
  <E>(state: EntityState<E> = EMPTY_ENTITY_STATE): E | undefined => {
    const selected = id ?? state.ids[0];
    return selected === undefined ? undefined : selectEntity(state, String(selected));
  };

/** Changes the record with an id, if there is one. */
export const updateEntity =
  <E>(id: string, update: Updater<E>): Updater<EntityState<E>> =>
  (state) => {
    const before = selectEntity(state, id);
    if (before === undefined) return state;
    const after = update(before);
    return after === before ? state : { ...state, entities: { ...state.entities, [id]: after } };
  };

/** Converts a list to records by `id`. */
export const toEntityState = <E extends { readonly id: string | number }>(
  list: readonly E[],
): EntityState<E> =>
  createEntityAdaptor({
    idSelector: defaultIdSelector,
    lens: createLens<EntityState<E>>(),
  }).reducers.setAll(list)();
