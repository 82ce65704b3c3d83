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
import { Surroundings } from './Surroundings';

const SurroundingsContext = createContext(new Surroundings());

const NO_TAGS: readonly string[] = [];

/** Publishes a value to the expressions inside: as "$this" to those nearby, and by its tags to all of them. */
export function SelectiveContextProvider({
  children,
  tags = NO_TAGS,
  value,
}: {
  children?: ReactNode;
  tags?: readonly string[];
  value: unknown;
}) {
  const outer = useContext(SurroundingsContext);
  const [surroundings] = useState(() => new Surroundings(outer));
  const published = useMemo(() => ({ tags, value }), [tags, value]);
  // Components that are rendered along with this one read the new value at once. All others learn of it before anything
  // is shown.
  surroundings.publish(published);
  useLayoutEffect(() => surroundings.announce(published), [published, surroundings]);
  return <SurroundingsContext value={surroundings}>{children}</SurroundingsContext>;
}

type Value = Result<unknown, string>;

/** Two failures count as the same value, whatever their reasons are. */
const isSame = (one: Value, other?: Value): boolean =>
  other !== undefined && (isOk(one) ? isOk(other) && Object.is(one.ok, other.ok) : !isOk(other));

/** Returns the same record for as long as the values at the roots stay the same, whatever else changes. */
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

/** Given to components that read nothing, and so have nothing to stop following. */
const leaveNothing = () => {};

/**
 * The values with which a component's expressions are evaluated. The component is rendered again only when a value at
 * the given roots changes.
 */
export function useSelectiveContext(dataRoots: readonly ScopeWithPath[]): ResolverContext {
  const surroundings = useContext(SurroundingsContext);
  const select = useMemo(() => whileSame(dataRoots), [dataRoots]);
  const readsNothing = dataRoots.length === 0;
  const follow = useCallback(
    (onChange: () => void) => (readsNothing ? leaveNothing : surroundings.follow(onChange)),
    [readsNothing, surroundings],
  );
  const read = () => select(surroundings.read());
  return useSyncExternalStore(follow, read, read);
}

/** The value that is published nearest to the component, if there is one. */
export function useData(): unknown {
  const surroundings = useContext(SurroundingsContext);
  const follow = useCallback((onChange: () => void) => surroundings.follow(onChange), [surroundings]);
  const read = () => surroundings.read().contexts[0];
  return useSyncExternalStore(follow, read, read);
}
