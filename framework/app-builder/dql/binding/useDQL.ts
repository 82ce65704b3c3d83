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

/** Returns the nearest value published by an ancestor of the component. */
export const useDQLContext = () => useDQL('$this');

/** Like `useDQL`, but returns `undefined` if the expression fails. */
export function useDQLData(expression: string | DqlExpression): unknown {
  const result = useDQL(expression);
  return isOk(result) ? result.ok : undefined;
}

/** The number of zones of the same kind to skip, from the nearest one outwards. */
type Options = { index?: number };

export const useProductCategories = ({ index = 0 }: Options = {}) =>
  useDQLData(`{{ $(CategoryZone[${index}])}}`);
export const useProductDetail = ({ index = 0 }: Options = {}) => useDQLData(`{{ $(ProductZone[${index}])}}`);
export const useProductIndex = ({ index = 0 }: Options = {}) =>
  useDQLData(`{{ $(ProductIndexZone[${index}])}}`);
