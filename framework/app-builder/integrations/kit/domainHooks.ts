import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { useGlobalStore, useGlobalStoreState } from '@framework/app-builder/store/hooks';
import { isObject } from '@framework/guards/isObject';
import { useMemo } from 'react';
import type { DomainState } from './domainState';
import { getDefaultedEntity } from './entityStates';
import type { Dispatch } from './recordActions';

/** An id as a layout gives it. Without one the first record is meant. */
export type GivenId = string | null;

const isIntegrated = <R>(
  state: unknown,
): state is { integrations: { domains: Readonly<Record<string, DomainState<R> | undefined>> } } =>
  isObject(state) && isObject(state.integrations) && isObject(state.integrations.domains);

/** A domain's instances as they are in the page's store. Where that has no such domain, there are none. */
export const selectInstances = <R>(state: unknown, domainName: string): EntityState<R> =>
  (isIntegrated<R>(state) && state.integrations.domains[domainName]?.instances) || EMPTY_ENTITY_STATE;

export const useInstances = <R>(domainName: string): EntityState<R> =>
  useGlobalStoreState((state) => selectInstances<R>(state, domainName));

export const useInstance = <R>(domainName: string, instanceId?: GivenId): R | undefined =>
  getDefaultedEntity(instanceId)(useInstances<R>(domainName));

/** Finds a record, and gives what components do with it. */
export const facadeGetter =
  <R, F>(records: EntityState<R>, createFacade: (record: R) => F) =>
  (id?: GivenId): F | undefined => {
    const record = getDefaultedEntity(id)(records);
    return record && createFacade(record);
  };

/** What components do with a domain. It is the same facade until the domain's instances change. */
export function useFacade<R, F>(
  domainName: string,
  createFacade: (dispatch: Dispatch, instances: EntityState<R>) => F,
): F {
  const { dispatch } = useGlobalStore();
  const instances = useInstances<R>(domainName);
  return useMemo(() => createFacade(dispatch, instances), [createFacade, dispatch, instances]);
}
