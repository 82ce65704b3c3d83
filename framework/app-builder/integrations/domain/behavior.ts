import type { RecordIds } from '@framework/app-builder/store/actions';
import { combineEffects, forEachId, type StoreEffect, startedBy } from '@framework/app-builder/store/effects';
import type { EntityState } from '@framework/app-builder/store/entities';
import { type Lens, withLens } from '@framework/app-builder/store/lenses';
import {
  type ActionReducer,
  combineActionReducers,
  on,
  type Updater,
} from '@framework/app-builder/store/reducers';
import { concatMap, distinctUntilChanged, map } from 'rxjs';
import { getDefaultedEntity, updateEntity } from './entityStates';
import type { ActionMatcher } from './recordActions';

/**
 * A reducer or an effect, or both, for the actions of a record. They receive the record's ids, and have access only to
 * the record.
 */
export type Behavior<R> = {
  readonly reducer?: (ids: RecordIds) => ActionReducer<R>;
  readonly effect?: (ids: RecordIds) => StoreEffect<R>;
};

/** Changes the record when the action is dispatched. */
export const reduceOn = <R, P>(
  action: ActionMatcher<P>,
  handler: (payload: P) => Updater<R>,
): Behavior<R> => ({
  reducer: (ids) => on(action.isFor(ids), ({ payload }) => handler(payload)),
});

const joinReducers = <R>(behaviors: readonly Behavior<R>[], ids: RecordIds): ActionReducer<R> =>
  combineActionReducers(...behaviors.flatMap(({ reducer }) => (reducer ? [reducer(ids)] : [])));

const joinEffects = <R>(behaviors: readonly Behavior<R>[], ids: RecordIds): StoreEffect<R> =>
  combineEffects(...behaviors.flatMap(({ effect }) => (effect ? [effect(ids)] : [])));

/** Applies behaviors to a field of a record. They have access only to that field. */
export const scopeBehaviors = <R, A>(
  lens: Lens<R, A>,
  behaviors: readonly Behavior<A>[],
): Required<Behavior<R>> => ({
  reducer: (ids) => {
    const reducer = joinReducers(behaviors, ids);
    return (action) => withLens(lens)(reducer(action));
  },
  effect: (ids) => (action$, state$) =>
    joinEffects(behaviors, ids)(
      action$,
      state$.pipe(
        map(lens.get),
        concatMap((value) => (value === undefined ? [] : [value])),
      ),
    ),
});

/**
 * Runs the behaviors of several records of one kind, such as the instances of a domain or the entries of an instance.
 * An action applies to the record with the id in its `idField`, if there is one. The effects of a record run from the
 * first such action until the record is removed.
 */
export const forEachRecord = <R, E>({
  behaviors,
  idField,
  lens,
}: {
  behaviors: readonly Behavior<E>[];
  idField: string;
  lens: Lens<R, EntityState<E>>;
}): Required<Behavior<R>> => ({
  reducer: (outerIds) => (action) => {
    const id = action.filterMetadata?.[idField];
    if (id === undefined || id === null || id === '') return (state) => state;
    const ids = { ...outerIds, [idField]: String(id) };
    return withLens(lens)(updateEntity(String(id), joinReducers(behaviors, ids)(action)));
  },
  effect: (outerIds) => (action$, state$) =>
    forEachId(
      state$.pipe(
        map((state) => lens.get(state)?.ids ?? []),
        distinctUntilChanged(),
      ),
      (id) =>
        startedBy<E>(
          ({ filterMetadata }) => String(filterMetadata?.[idField]) === id,
          (...streams) => joinEffects(behaviors, { ...outerIds, [idField]: id })(...streams),
        )(
          action$,
          state$.pipe(
            map((state) => getDefaultedEntity(id)(lens.get(state))),
            concatMap((record) => (record === undefined ? [] : [record])),
          ),
        ),
    ),
});
