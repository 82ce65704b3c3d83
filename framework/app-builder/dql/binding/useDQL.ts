import { flatMap, isOk, ok, type Result } from '@framework/results/results';
import { getDataRoots } from '../resolve/dataRoots';
import { parseEmbeddedExpression } from '../text/parse';
import type { DqlExpression } from '../tokens';
import { useSelectiveContext } from './context';
import { evaluate } from './evaluate';

/** Evaluates a text such as `$this.title`, or a parsed expression, of which only the first token counts. */
export function useDQL(expression: string | DqlExpression): Result<unknown, string> {
  const parsed = typeof expression === 'string' ? parseEmbeddedExpression(expression) : ok(expression);
  const context = useSelectiveContext(isOk(parsed) ? getDataRoots(parsed.ok) : []);
  return flatMap((tokens: DqlExpression) => evaluate(tokens, context))(parsed);
}

/** Like `useDQL`, but returns `undefined` if the expression fails. */
export function useDQLData(expression: string | DqlExpression): unknown {
  const result = useDQL(expression);
  return isOk(result) ? result.ok : undefined;
}
