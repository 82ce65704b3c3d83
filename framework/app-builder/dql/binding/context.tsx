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
import type { ResolverContext } from '../resolve/ResolverContext';
import { readData } from '../resolve/readData';
import type { ScopeWithPath } from '../tokens';
import { DataScope } from './DataScope';

export const DataScopeContext = createContext(new DataScope());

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

/** Two failures count as the same value, regardless of their messages. */
const isSame = (first: Value, second?: Value): boolean =>
  second !== undefined && (isOk(first) ? isOk(second) && Object.is(first.ok, second.ok) : !isOk(second));

/** Creates a function that returns the previous context until a value at one of the paths changes. */
function makeContextSelector(paths: readonly ScopeWithPath[]): (context: ResolverContext) => ResolverContext {
  let last: { context: ResolverContext; result: ResolverContext; values: readonly Value[] } | undefined;
  return (context) => {
    const before = last;
    if (before?.context === context) return before.result;
    const values = paths.map((path) => readData(path, context));
    const result =
      before && values.every((value, index) => isSame(value, before.values[index])) ? before.result : context;
    last = { context, result, values };
    return result;
  };
}

/** For components without a subscription. */
const noop = () => {};

/**
 * Returns the values with which a component's expressions are evaluated. The component re-renders only when a value at
 * one of the paths changes.
 */
export function useSelectiveContext(paths: readonly ScopeWithPath[]): ResolverContext {
  const dataScope = useContext(DataScopeContext);
  const select = useMemo(() => makeContextSelector(paths), [paths]);
  const hasNoPaths = paths.length === 0;
  const subscribe = useCallback(
    (onChange: () => void) => (hasNoPaths ? noop : dataScope.subscribe(onChange)),
    [hasNoPaths, dataScope],
  );
  const read = () => select(dataScope.read());
  return useSyncExternalStore(subscribe, read, read);
}
