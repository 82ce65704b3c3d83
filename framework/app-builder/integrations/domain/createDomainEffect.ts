/*
 * Turns the arrival of a configuration or an implementation into `setInstance` actions, so the two
 * may come in either order. Both triggers are paired with the latest domain state and end in
 * `instancesFor`, which finds the implementation by the configuration's `name` and calls its
 * `create`. Nothing is stored here: the emitted action carries the new instance to the reducers.
 */
import { matches } from '@framework/app-builder/store/actions';
import type { StoreEffect } from '@framework/app-builder/store/effects';
import { selectAllEntities, selectEntity } from '@framework/app-builder/store/entities';
import { safely } from '@framework/app-builder/store/safely';
import { concatMap, filter, merge, withLatestFrom } from 'rxjs';
import {
  createDomainActionCreators,
  createDomainInternalActionCreators,
  type InstanceConfig,
} from './domainActions';
import type { DomainState } from './domainState';

/** Creates an instance of a domain as soon as there are both a configuration and its implementation. */
export function createDomainEffect<R>({ domainName }: { domainName: string }): StoreEffect<DomainState<R>> {
  const { setConfig, setImplementation } = createDomainActionCreators({ domainName });
  const { setInstance } = createDomainInternalActionCreators({ domainName });

  const instancesFor = (configs: readonly InstanceConfig[], { implementations }: DomainState<R>) =>
    configs.flatMap(({ configData, id, name, options }) => {
      const implementation = selectEntity(implementations, name);
      // Not an error: the configuration waits in the state until `setImplementation` brings its
      // implementation.
      if (!implementation) return [];
      const create = () => [
        setInstance.create({
          instanceId: id,
          implementationName: name,
          instance: implementation.create(configData, options),
        }),
      ];
      return safely(`The source "${name}"`, create, []);
    });

  return (action$, state$) =>
    merge(
      action$.pipe(
        filter(matches(setConfig)),
        withLatestFrom(state$),
        concatMap(([{ payload }, state]) => instancesFor([payload], state)),
      ),
      action$.pipe(
        filter(matches(setImplementation)),
        withLatestFrom(state$),
        concatMap(([{ payload }, state]) => {
          // One implementation can serve several configurations: with "a" and "b" named "x" and
          // "c" named "y", `setImplementation` for "x" creates "a" and "b". The implementation
          // itself is looked up in the state, so the reducers must have stored it by then.
          const configs = selectAllEntities(state.configs);
          return instancesFor(
            configs.filter(({ name }) => name === payload.implementationName),
            state,
          );
        }),
      ),
    );
}
