import { useExpressionData } from '@framework/app-builder/dql/binding/context';
import { evaluate } from '@framework/app-builder/dql/resolve/evaluate';
import { getPaths } from '@framework/app-builder/dql/resolve/getPaths';
import { createParser } from '@framework/app-builder/dql/text/parse';
import { readGroup, readPiped } from '@framework/app-builder/dql/text/readToken';
import type { DqlExpression } from '@framework/app-builder/dql/tokens';
import { isOk, ok, type Result } from '@framework/results/results';

/** Parses a single group, or the content of one without its braces. */
export const parseEmbeddedExpression = createParser((cursor): DqlExpression => {
  const token = cursor.skip('{{') ? readGroup(cursor) : readPiped(cursor);
  cursor.skipWhitespace();
  return [token];
});

/** Evaluates a text such as `$this.title`, or a parsed expression, of which only the first token counts. */
export function useDQL(expression: string | DqlExpression): Result<unknown, string> {
  const parsed = typeof expression === 'string' ? parseEmbeddedExpression(expression) : ok(expression);
  const context = useExpressionData(isOk(parsed) ? getPaths(parsed.ok) : []);
  return isOk(parsed) ? evaluate(parsed.ok, context) : parsed;
}

/** Like `useDQL`, but returns `undefined` if the expression fails. */
export function useDQLData(expression: string | DqlExpression): unknown {
  const result = useDQL(expression);
  return isOk(result) ? result.ok : undefined;
}
