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
import { addContext, type ResolverContext, readData } from '../resolve/readData';
import type { ScopeWithPath } from '../tokens';

type Published = { readonly tags: readonly string[]; readonly value: unknown };

const EMPTY_CONTEXT: ResolverContext = { contexts: [], tags: [] };

/**
 * The values that the ancestors of a component publish to its expressions. The object is stable while its values
 * change, so that it causes no re-renders.
 */
class DataScope {
  private readonly subscribers = new Set<() => void>();
  private published?: Published;
  private last = { outerContext: EMPTY_CONTEXT, published: this.published, context: EMPTY_CONTEXT };

  constructor(private readonly outer?: DataScope) {}

  /** Sets the value to read from now on. `notify` re-renders the components that use an older one. */
  publish(published: Published): void {
    this.published = published;
  }

  notify(published: Published): void {
    this.publish(published);
    for (const subscriber of [...this.subscribers]) subscriber();
  }

  /** Returns the same object until one of its values is published again. */
  read(): ResolverContext {
    const { published } = this;
    const outerContext = this.outer?.read() ?? EMPTY_CONTEXT;
    if (published && (outerContext !== this.last.outerContext || published !== this.last.published)) {
      const context = addContext(outerContext, published.value, published.tags);
      this.last = { outerContext, published, context };
    }
    return this.last.context;
  }

  subscribe(subscriber: () => void): () => void {
    const unsubscribeOuter = this.outer?.subscribe(subscriber);
    this.subscribers.add(subscriber);
    return () => {
      this.subscribers.delete(subscriber);
      unsubscribeOuter?.();
    };
  }
}

export const DataScopeContext = createContext(new DataScope());

const NO_TAGS: readonly string[] = [];

/** Publishes a value to the expressions inside: as "$this" to the nearest ones, and by its tags to all of them. */
export function ExpressionDataProvider({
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
export function useExpressionData(paths: readonly ScopeWithPath[]): ResolverContext {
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

/** Returns what the nearest provider with a tag publishes, or a member of it. Returns undefined if there is none. */
export function useTaggedValue(tag: string, ...names: readonly string[]): unknown {
  const path: ScopeWithPath = {
    _tag: 'Root',
    dataContext: { _tag: 'TaggedIndexedContext', value: { tag } },
    paths: names.map((name) => ({ _tag: 'PathElement', name })),
  };
  const value = readData(path, useExpressionData([path]));
  return isOk(value) ? value.ok : undefined;
}
