import { type Lens, withLens } from './lenses';
import type { Updater } from './reducers';

/** A collection of records by id, in the order in which they were added. */
export type EntityState<E> = {
  readonly ids: readonly string[];
  readonly entities: Readonly<Record<string, E>>;
};

export const EMPTY_ENTITY_STATE: EntityState<never> = { ids: [], entities: {} };

type IdSelector<E> = (entity: E) => string | number;

export const defaultIdSelector = ({ id }: { readonly id: string | number }): string | number => id;

const hasEntity = <E>(state: EntityState<E>, id: string) => Object.hasOwn(state.entities, id);

export const selectEntity = <E>(state: EntityState<E>, id: string): E | undefined =>
  hasEntity(state, id) ? state.entities[id] : undefined;

const setEntity =
  <E>(id: string, entity: E): Updater<EntityState<E>> =>
  (state) => ({
    ids: hasEntity(state, id) ? state.ids : [...state.ids, id],
    entities: { ...state.entities, [id]: entity },
  });

/** Creates the reducers of a collection. Adding an existing record or removing a missing one returns the same state. */
const createReducers = <E>(idSelector: IdSelector<E>) => {
  const getId = (entity: E) => String(idSelector(entity));
  const each =
    (change: (entity: E) => Updater<EntityState<E>>) =>
    (entities: readonly E[]): Updater<EntityState<E>> =>
    (state) =>
      entities.reduce((current, entity) => change(entity)(current), state);

  const addOne =
    (entity: E): Updater<EntityState<E>> =>
    (state) =>
      hasEntity(state, getId(entity)) ? state : setEntity(getId(entity), entity)(state);
  const setOne = (entity: E) => setEntity(getId(entity), entity);
  const setMany = each(setOne);
  return {
    addOne,
    addMany: each(addOne),
    setOne,
    setMany,
    setAll: (entities: readonly E[]) => () => setMany(entities)(EMPTY_ENTITY_STATE),
    removeOne:
      (id: string | number): Updater<EntityState<E>> =>
      (state) => {
        if (!hasEntity(state, String(id))) return state;
        const { [String(id)]: _removed, ...entities } = state.entities;
        return { ids: state.ids.filter((each) => each !== String(id)), entities };
      },
  };
};

export const selectAllEntities = <E>({ entities, ids }: EntityState<E>): E[] =>
  ids.flatMap((id) => {
    const entity = entities[id];
    return entity === undefined ? [] : [entity];
  });

export const makeSelectAll =
  <S, E>(lens: Lens<S, EntityState<E>>) =>
  (state: S): E[] =>
    selectAllEntities(lens.get(state) ?? EMPTY_ENTITY_STATE);

/**
 * Creates the reducers and selectors of a collection. `reducers` change the collection itself, and `lensedReducers` the
 * state in which the lens finds it.
 */
export function createEntityAdaptor<S, E>({
  idSelector,
  lens,
}: {
  idSelector: IdSelector<E>;
  lens: Lens<S, EntityState<E>>;
}) {
  const reducers = createReducers(idSelector);
  const lift =
    <A extends readonly unknown[]>(reducer: (...args: A) => Updater<EntityState<E>>) =>
    (...args: A): Updater<S> =>
      withLens(lens)(reducer(...args));
  return {
    reducers,
    lensedReducers: {
      addOne: lift(reducers.addOne),
      addMany: lift(reducers.addMany),
      setOne: lift(reducers.setOne),
      setMany: lift(reducers.setMany),
      setAll: lift(reducers.setAll),
      removeOne: lift(reducers.removeOne),
    },
    selectors: {
      selectAll: makeSelectAll(lens),
      selectById:
        (id: string) =>
        (state: S): E | undefined =>
          selectEntity(lens.get(state) ?? EMPTY_ENTITY_STATE, id),
    },
  };
}
