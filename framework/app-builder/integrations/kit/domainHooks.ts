import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { useGlobalStore, useGlobalStoreState } from '@framework/app-builder/store/hooks';
import { isObject } from '@framework/guards/isObject';
import { useMemo } from 'react';
import type { DomainState } from './domainState';
import type { Dispatch } from './recordActions';

const isIntegrated = <R>(
  state: unknown,
): state is { integrations: { domains: Readonly<Record<string, DomainState<R> | undefined>> } } =>
  isObject(state) && isObject(state.integrations) && isObject(state.integrations.domains);

/** A domain's instances as they are in the page's store. Where that has no such domain, there are none. */
export const selectInstances = <R>(state: unknown, domainName: string): EntityState<R> =>
  (isIntegrated<R>(state) && state.integrations.domains[domainName]?.instances) || EMPTY_ENTITY_STATE;

export const useInstances = <R>(domainName: string): EntityState<R> =>
  useGlobalStoreState((state) => selectInstances<R>(state, domainName));

/** What components do with a domain. It is the same facade until the domain's instances change. */
export function useFacade<R, F>(
  domainName: string,
  createFacade: (dispatch: Dispatch, instances: EntityState<R>) => F,
): F {
  const { dispatch } = useGlobalStore();
  const instances = useInstances<R>(domainName);
  return useMemo(() => createFacade(dispatch, instances), [createFacade, dispatch, instances]);
}
