import type { Metadata } from '@framework/app-builder/store/actions';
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
import type { Recognisable } from './recordActions';

/**
 * One of the things that a record does when an action comes. It gets the record's ids, and sees nothing but the record.
 */
export type Behaviour<R> = {
  readonly reducer?: (ids: Metadata) => ActionReducer<R>;
  readonly effect?: (ids: Metadata) => StoreEffect<R>;
};

/** Lets an action change its record. */
export const reduces = <R, P>(
  action: Recognisable<P>,
  handler: (payload: P) => Updater<R>,
): Behaviour<R> => ({
  reducer: (ids) => on(action.isFor(ids), ({ payload }) => handler(payload)),
});

const joinReducers = <R>(behaviours: readonly Behaviour<R>[], ids: Metadata): ActionReducer<R> =>
  combineActionReducers(...behaviours.flatMap(({ reducer }) => (reducer ? [reducer(ids)] : [])));

const joinEffects = <R>(behaviours: readonly Behaviour<R>[], ids: Metadata): StoreEffect<R> =>
  combineEffects(...behaviours.flatMap(({ effect }) => (effect ? [effect(ids)] : [])));

/** Gives behaviors to a part of a record. They see nothing but that part. */
export const part = <R, A>(
  lens: Lens<R, A>,
  behaviours: readonly Behaviour<A>[],
): Required<Behaviour<R>> => ({
  reducer: (ids) => {
    const reducer = joinReducers(behaviours, ids);
    return (action) => withLens(lens)(reducer(action));
  },
  effect: (ids) => (action$, state$) =>
    joinEffects(behaviours, ids)(
      action$,
      state$.pipe(
        map(lens.get),
        concatMap((value) => (value === undefined ? [] : [value])),
      ),
    ),
});

/**
 * Runs the behaviors of several records of one kind, such as the instances of a domain or the entries of an instance.
 * An action reaches the record that it names by `idField`, if there is one. The effects of a record run from the first
 * such action until the record is removed.
 */
export const records = <R, E>({
  behaviours,
  idField,
  lens,
}: {
  behaviours: readonly Behaviour<E>[];
  idField: string;
  lens: Lens<R, EntityState<E>>;
}): Required<Behaviour<R>> => ({
  reducer: (outerIds) => (action) => {
    const id = action.filterMetadata?.[idField];
    if (id === undefined || id === null || id === '') return (state) => state;
    const ids = { ...outerIds, [idField]: String(id) };
    return withLens(lens)(updateEntity(String(id), joinReducers(behaviours, ids)(action)));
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
          (...streams) => joinEffects(behaviours, { ...outerIds, [idField]: id })(...streams),
        )(
          action$,
          state$.pipe(
            map((state) => getDefaultedEntity(id)(lens.get(state))),
            concatMap((record) => (record === undefined ? [] : [record])),
          ),
        ),
    ),
});
