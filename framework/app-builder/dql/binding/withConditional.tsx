import { isOk } from '@framework/results/results';
import { getDataRoots } from '../resolve/dataRoots';
import { useSelectiveContext } from './context';
import { evaluate, isBound } from './evaluate';
import type { PageProps, Wrapper } from './PageComponent';

/**
 * Returns whether a part is shown: if its `if` is truthy, or without an `if` if its `else` is falsy. A condition that
 * fails hides it.
 */
function useIsShown(props: PageProps): boolean {
  const condition = props.if || props.else;
  const expression = isBound(condition) ? condition : undefined;
  const context = useSelectiveContext(expression ? getDataRoots(expression) : []);
  if (!condition) return true;
  const result = expression ? evaluate(expression, context) : { ok: condition };
  return isOk(result) && Boolean(result.ok) === Boolean(props.if);
}

/** Evaluates the `if` and `else` of a part before any other of its props. */
export const withConditional = (): Wrapper => (Component) => (props) =>
  useIsShown(props) ? <Component {...props} /> : null;
