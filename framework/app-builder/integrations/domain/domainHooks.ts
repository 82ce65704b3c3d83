import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { useGlobalStore, useGlobalStoreState } from '@framework/app-builder/store/hooks';
import { isObject } from '@framework/guards/isObject';
import { useMemo } from 'react';
import type { DomainState } from './domainState';
import { getDefaultedEntity } from './entityStates';
import type { Dispatch } from './recordActions';

/** The id of an instance or entry as set by a page. Without an id, the first one is used. */
export type OptionalId = string | null;

const isIntegrated = <R>(
  state: unknown,
): state is { integrations: { domains: Readonly<Record<string, DomainState<R> | undefined>> } } =>
  isObject(state) && isObject(state.integrations) && isObject(state.integrations.domains);

/** Returns the instances of a domain in a page's store, or an empty collection if the store lacks the domain. */
export const selectInstances = <R>(state: unknown, domainName: string): EntityState<R> =>
  (isIntegrated<R>(state) && state.integrations.domains[domainName]?.instances) || EMPTY_ENTITY_STATE;

const useInstances = <R>(domainName: string): EntityState<R> =>
  useGlobalStoreState((state) => selectInstances<R>(state, domainName));

export const useInstance = <R>(domainName: string, instanceId?: OptionalId): R | undefined =>
  getDefaultedEntity(instanceId)(useInstances<R>(domainName));

/** Creates a function that finds a record by id and returns its facade for components. */
export const facadeGetter =
  <R, F>(records: EntityState<R>, createFacade: (record: R) => F) =>
  (id?: OptionalId): F | undefined => {
    const record = getDefaultedEntity(id)(records);
    return record && createFacade(record);
  };

/** Returns the facade of a domain for components. The object is stable until the domain's instances change. */
export function useFacade<R, F>(
  domainName: string,
  createFacade: (dispatch: Dispatch, instances: EntityState<R>) => F,
): F {
  const { dispatch } = useGlobalStore();
  const instances = useInstances<R>(domainName);
  return useMemo(() => createFacade(dispatch, instances), [createFacade, dispatch, instances]);
}
