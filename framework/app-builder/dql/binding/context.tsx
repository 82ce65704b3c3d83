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

/** Lets expressions inside read a value: as "$this" from nearby, and by its tags from anywhere within. */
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
  // What is drawn along with this reads the new value at once; all others hear of it before anything is shown.
  surroundings.publish(published);
  useLayoutEffect(() => surroundings.announce(published), [published, surroundings]);
  return <SurroundingsContext value={surroundings}>{children}</SurroundingsContext>;
}

type Value = Result<unknown, string>;

/** Why there is no value makes no difference. */
const isSame = (one: Value, other?: Value): boolean =>
  other !== undefined && (isOk(one) ? isOk(other) && Object.is(one.ok, other.ok) : !isOk(other));

/** Gives the same record for as long as the values at the roots are the same ones, whatever else changes. */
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

/** Of those who follow nothing. */
const leaveNothing = () => {};

/** What expressions are resolved with. The component is drawn again only when a value at these roots changes. */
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

/** The value that is published nearest, if there is one. */
export function useData(): unknown {
  const surroundings = useContext(SurroundingsContext);
  const follow = useCallback((onChange: () => void) => surroundings.follow(onChange), [surroundings]);
  const read = () => surroundings.read().contexts[0];
  return useSyncExternalStore(follow, read, read);
}
