import { isOk } from '@framework/results/results';
import { getDataRoots } from '../resolve/dataRoots';
import { evaluate } from '../resolve/evaluate';
import { isExpression } from '../resolve/isExpression';
import { useSelectiveContext } from './context';
import type { PageProps, Wrapper } from './PageComponent';

/**
 * Returns whether a component is shown: its `if` must be truthy or, without an `if`, its `else` falsy. A condition that
 * fails hides the component.
 */
function useIsShown(props: PageProps): boolean {
  const condition = props.if || props.else;
  const expression = isExpression(condition) ? condition : undefined;
  const context = useSelectiveContext(expression ? getDataRoots(expression) : []);
  if (!condition) return true;
  const result = expression ? evaluate(expression, context) : { ok: condition };
  return isOk(result) && Boolean(result.ok) === Boolean(props.if);
}

/** Evaluates the `if` and `else` of a component before its other props. */
export const withConditional = (): Wrapper => (Component) => (props) =>
  useIsShown(props) ? <Component {...props} /> : null;
