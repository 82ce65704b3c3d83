import { isOk } from '@framework/results/results';
import type { DqlExpression } from '../tokens';
import { parseMixedExpression } from './parse';

/** Parses a text that reads data, such as "Hello {{ $(Guests).name }}", into the form in which pages carry it. */
export function bind(text: string): DqlExpression {
  const expression = parseMixedExpression(text);
  if (isOk(expression)) return expression.ok;
  throw new Error(`${text}: ${expression.failure}`);
}
