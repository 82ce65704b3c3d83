/*
 * Assembles a domain from two layers: one stores configurations and creates instances, the other
 * runs the given behaviors for each instance in the state. Both layers share one `DomainState`,
 * and `setInstance` links them, since it adds the record that the behaviors work on and restarts
 * the effects of a replaced one. The result is independent of where the domain lives in a store;
 * the caller decides that with a lens.
 */
import { matches } from '@framework/app-builder/store/actions';
import { combineEffects, restartedBy, type StoreEffect } from '@framework/app-builder/store/effects';
import { createLens, type Lens, withLens } from '@framework/app-builder/store/lenses';
import { type ActionReducer, combineActionReducers } from '@framework/app-builder/store/reducers';
import { concatMap, map } from 'rxjs';
import { type Behavior, forEachRecord, scopeBehaviors } from './behavior';
import { createDomainEffect } from './createDomainEffect';
import { createDomainReducer } from './createDomainReducer';
import { createDomainInternalActionCreators, type InstanceArguments } from './domainActions';
import { createDomainInitialState, type DomainState } from './domainState';

/**
 * Defines a commerce domain by the state `R` of its instances and their behaviors. Each instance is served by a source,
 * such as a shop, with the operations `I`.
 */
export function defineDomain<I, R extends { readonly instanceId: string }>({
  behaviors,
  createInstanceInitialState,
  domainName,
}: {
  domainName: string;
  createInstanceInitialState: (instance: InstanceArguments<I>) => R;
  behaviors: readonly Behavior<R>[];
}) {
  // Matches `setInstance` for all instances of the domain, so the effect below also compares ids:
  // a new "b" must not interrupt the calls of "a".
  const isReplaced = matches(createDomainInternalActionCreators({ domainName }).setInstance);
  const combined = scopeBehaviors(createLens<R>(), behaviors);
  const instance: Behavior<R> = {
    reducer: combined.reducer,
    // The new instance may have another source, and must not get late responses of the old one.
    effect: (ids) =>
      restartedBy(
        (action) => isReplaced(action) && action.payload.instanceId === ids.instanceId,
        combined.effect(ids),
      ),
  };
  const instances = forEachRecord({
    behaviors: [instance],
    idField: 'instanceId',
    lens: createLens<DomainState<R>>().extendWithPath('instances'),
  });
  // The outer ids are empty because a domain is not nested in another record. An action with
  // `instanceId` "a" in its metadata reaches the behaviors with the ids `{ instanceId: 'a' }`.
  const reducer = combineActionReducers(
    instances.reducer({}),
    createDomainReducer({ createInstanceInitialState, domainName }),
  );
  const effect = combineEffects(createDomainEffect<R>({ domainName }), instances.effect({}));
  return {
    initialState: createDomainInitialState<R>(domainName),
    createReducer:
      <S>({ lens }: { lens: Lens<S, DomainState<R>> }): ActionReducer<S> =>
      (action) =>
        withLens(lens)(reducer(action)),
    // States without the domain are skipped, so the effects never receive an undefined domain, and
    // a `setConfig` dispatched before the domain's first state creates nothing.
    createEffect:
      <S>({ lens }: { lens: Lens<S, DomainState<R>> }): StoreEffect<S> =>
      (action$, state$) =>
        effect(
          action$,
          state$.pipe(
            map(lens.get),
            concatMap((domain) => (domain === undefined ? [] : [domain])),
          ),
        ),
  };
}
