import { isOk, type Result } from '@framework/results/results';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { evaluateDataRoots } from '../resolve/dataRoots';
import type { ResolverContext } from '../resolve/ResolverContext';
import type { ScopeWithPath } from '../tokens';
import { DataScope } from './DataScope';

const DataScopeContext = createContext(new DataScope());

const NO_TAGS: readonly string[] = [];

/** Publishes a value to the expressions inside: as "$this" to the nearest ones, and by its tags to all of them. */
export function SelectiveContextProvider({
  children,
  tags = NO_TAGS,
  value,
}: {
  children?: ReactNode;
  tags?: readonly string[];
  value: unknown;
}) {
  const outer = useContext(DataScopeContext);
  const [dataScope] = useState(() => new DataScope(outer));
  const published = useMemo(() => ({ tags, value }), [tags, value]);
  // Components that are rendered together with this one read the new value at once. All others are notified before the
  // next paint.
  dataScope.publish(published);
  useLayoutEffect(() => dataScope.notify(published), [published, dataScope]);
  return <DataScopeContext value={dataScope}>{children}</DataScopeContext>;
}

type Value = Result<unknown, string>;

/** Two failures count as the same value, whatever their reasons. */
const isSame = (one: Value, other?: Value): boolean =>
  other !== undefined && (isOk(one) ? isOk(other) && Object.is(one.ok, other.ok) : !isOk(other));

/** Returns the same object while the values at the roots are unchanged, whatever else changes. */
function whileSame(roots: readonly ScopeWithPath[]): (record: ResolverContext) => ResolverContext {
  const evaluate = evaluateDataRoots(roots);
  let last: { latest: ResolverContext; given: ResolverContext; values: readonly Value[] } | undefined;
  return (latest) => {
    const before = last;
    if (before?.latest === latest) return before.given;
    const values = evaluate(latest);
    const given =
      before && values.every((value, index) => isSame(value, before.values[index])) ? before.given : latest;
    last = { given, latest, values };
    return given;
  };
}

/** For components that read nothing, and so have no subscription to cancel. */
const unsubscribeNothing = () => {};

/**
 * Returns the values with which a component's expressions are evaluated. The component re-renders only when a value at
 * the given roots changes.
 */
export function useSelectiveContext(dataRoots: readonly ScopeWithPath[]): ResolverContext {
  const dataScope = useContext(DataScopeContext);
  const select = useMemo(() => whileSame(dataRoots), [dataRoots]);
  const readsNothing = dataRoots.length === 0;
  const subscribe = useCallback(
    (onChange: () => void) => (readsNothing ? unsubscribeNothing : dataScope.subscribe(onChange)),
    [readsNothing, dataScope],
  );
  const read = () => select(dataScope.read());
  return useSyncExternalStore(subscribe, read, read);
}

/** Returns the nearest value published around the component, if there is one. */
export function useData(): unknown {
  const dataScope = useContext(DataScopeContext);
  const subscribe = useCallback((onChange: () => void) => dataScope.subscribe(onChange), [dataScope]);
  const read = () => dataScope.read().contexts[0];
  return useSyncExternalStore(subscribe, read, read);
}
