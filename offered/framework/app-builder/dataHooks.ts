import { DataScopeContext } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import { type ReactElement, type ReactNode, useCallback, useContext, useSyncExternalStore } from 'react';
import type { Lens } from './store/lenses';
import { useDQL, useDQLData } from './useDQL';

/** Returns the nearest value published by an ancestor of the component, if there is one. */
export function useData(): unknown {
  const dataScope = useContext(DataScopeContext);
  const subscribe = useCallback((onChange: () => void) => dataScope.subscribe(onChange), [dataScope]);
  const read = () => dataScope.read().contexts[0];
  return useSyncExternalStore(subscribe, read, read);
}

/** Like `useData`, but returns a failure if there is none. */
export const useDQLContext = () => useDQL('$this');

/** The number of zones of the same kind to skip, from the nearest one outwards. */
type Options = { index?: number };

export const useProductCategories = ({ index = 0 }: Options = {}) =>
  useDQLData(`{{ $(CategoryZone[${index}])}}`);
export const useProductDetail = ({ index = 0 }: Options = {}) => useDQLData(`{{ $(ProductZone[${index}])}}`);
export const useProductIndex = ({ index = 0 }: Options = {}) =>
  useDQLData(`{{ $(ProductIndexZone[${index}])}}`);

/** Returns the children for the state of a record. A missing record counts as a failure. */
export const useChildrenWithLoadingState = <I>({
  children,
  instance,
  lens,
}: {
  children?: ReactNode;
  instance: I | undefined;
  lens: Pick<Lens<I, string>, 'get'>;
}): ReactElement[] =>
  getChildrenWithLoadingState(children, instance === undefined ? 'failure' : lens.get(instance));
