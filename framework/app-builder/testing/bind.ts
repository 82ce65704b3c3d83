import { isOk } from '@framework/results/results';
import { parseMixedExpression } from '../dql/text/parse';
import type { DqlExpression } from '../dql/tokens';

/** Parses a text with expressions, such as "Hello {{ $(Guests).name }}", into the form that pages contain. */
export function bind(text: string): DqlExpression {
  const expression = parseMixedExpression(text);
  if (isOk(expression)) return expression.ok;
  throw new Error(`${text}: ${expression.failure}`);
}
