import { isOk, ok, type Result } from '@framework/results/results';
import { evaluate } from '../resolve/evaluate';
import { getPaths } from '../resolve/getPaths';
import { parseEmbeddedExpression } from '../text/parse';
import type { DqlExpression } from '../tokens';
import { useSelectiveContext } from './context';

/** Evaluates a text such as `$this.title`, or a parsed expression, of which only the first token counts. */
export function useDQL(expression: string | DqlExpression): Result<unknown, string> {
  const parsed = typeof expression === 'string' ? parseEmbeddedExpression(expression) : ok(expression);
  const context = useSelectiveContext(isOk(parsed) ? getPaths(parsed.ok) : []);
  return isOk(parsed) ? evaluate(parsed.ok, context) : parsed;
}

/** Like `useDQL`, but returns `undefined` if the expression fails. */
export function useDQLData(expression: string | DqlExpression): unknown {
  const result = useDQL(expression);
  return isOk(result) ? result.ok : undefined;
}
