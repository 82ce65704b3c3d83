import { isOk } from '@framework/results/results';
import type { DqlExpression } from '../tokens';
import { parseMixedExpression } from './parse';

/** A text that reads data, such as "Hello {{ $(Guests).name }}", in the form that pages carry it in. */
export function bind(text: string): DqlExpression {
  const expression = parseMixedExpression(text);
  if (isOk(expression)) return expression.ok;
  throw new Error(`${text}: ${expression.failure}`);
}
