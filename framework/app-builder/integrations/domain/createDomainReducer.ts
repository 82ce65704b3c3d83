/*
 * Keeps three collections of a domain in step with its actions, each through an adaptor whose
 * reducers work on one path of the domain state. Configurations and implementations are stored as
 * they arrive, while an instance is first converted by `createInstanceInitialState`. The effect
 * that creates instances reads the first two collections and supplies the `setInstance` action for
 * the third.
 */
import { matches } from '@framework/app-builder/store/actions';
import { createEntityAdaptor, defaultIdSelector } from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { type ActionReducer, combineActionReducers, on } from '@framework/app-builder/store/reducers';
import {
  createDomainActionCreators,
  createDomainInternalActionCreators,
  type Implementation,
  type InstanceArguments,
} from './domainActions';
import type { DomainState } from './domainState';

/**
 * Stores a domain's configurations, implementations and instances. A new instance replaces the one with the same id.
 */
export function createDomainReducer<I, R extends { readonly instanceId: string }>({
  createInstanceInitialState,
  domainName,
}: {
  domainName: string;
  /**
   * Must keep the `instanceId` it is given, because the record is stored under the id in the
   * result but removed by the id in the action.
   */
  createInstanceInitialState: (instance: InstanceArguments<I>) => R;
}): ActionReducer<DomainState<R>> {
  const { removeInstance, setConfig, setImplementation } = createDomainActionCreators({ domainName });
  const { setInstance } = createDomainInternalActionCreators<I>({ domainName });
  const domainLens = createLens<DomainState<R>>();
  const configs = createEntityAdaptor({
    idSelector: defaultIdSelector,
    lens: domainLens.extendWithPath('configs'),
  }).lensedReducers;
  // Keyed by name because a configuration refers to its implementation by `name`.
  const implementations = createEntityAdaptor({
    idSelector: ({ implementationName }: Implementation) => implementationName,
    lens: domainLens.extendWithPath('implementations'),
  }).lensedReducers;
  const instances = createEntityAdaptor({
    idSelector: ({ instanceId }: R) => instanceId,
    lens: domainLens.extendWithPath('instances'),
  }).lensedReducers;
  // `removeInstance` clears the configuration as well; if it stayed, the next `setImplementation`
  // of that name would create the instance again. The implementation is kept for other
  // configurations.
  return combineActionReducers(
    on(matches(setConfig), ({ payload }) => configs.setOne(payload)),
    on(matches(setImplementation), ({ payload }) => implementations.setOne(payload)),
    on(matches(setInstance), ({ payload }) => instances.setOne(createInstanceInitialState(payload))),
    on(matches(removeInstance), ({ payload }) => configs.removeOne(payload.instanceId)),
    on(matches(removeInstance), ({ payload }) => instances.removeOne(payload.instanceId)),
  );
}
