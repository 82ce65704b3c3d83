import { isOk } from '@framework/results/results';
import { getDataRoots } from '../resolve/dataRoots';
import { useSelectiveContext } from './context';
import { evaluate, isBound } from './evaluate';
import type { PageProps, Wrapper } from './PageComponent';

/** Whether a part is shown: by its `if`, or else by the opposite of its `else`. One that can't be told hides it. */
function useIsShown(props: PageProps): boolean {
  const condition = props.if || props.else;
  const expression = isBound(condition) ? condition : undefined;
  const context = useSelectiveContext(expression ? getDataRoots(expression) : []);
  if (!condition) return true;
  const result = expression ? evaluate(expression, context) : { ok: condition };
  return isOk(result) && Boolean(result.ok) === Boolean(props.if);
}

/** Looks at a part's `if` and `else` before anything else of it. */
export const withConditional = (): Wrapper => (Component) => (props) =>
  useIsShown(props) ? <Component {...props} /> : null;
