import { flatMap, isOk, ok, type Result } from '@framework/results/results';
import { getDataRoots } from '../resolve/dataRoots';
import { parseEmbeddedExpression } from '../text/parse';
import type { DqlExpression } from '../tokens';
import { useSelectiveContext } from './context';
import { evaluate } from './evaluate';

/**
 * The value of an expression, which may be given as a text or already parsed. Of several parts only the first counts.
 */
export function useDQL(expression: string | DqlExpression): Result<unknown, string> {
  const parsed = typeof expression === 'string' ? parseEmbeddedExpression(expression) : ok(expression);
  const context = useSelectiveContext(isOk(parsed) ? getDataRoots(parsed.ok) : []);
  return flatMap((tokens: DqlExpression) => evaluate(tokens, context))(parsed);
}

/** The value that is published nearest to the component. */
export const useDQLContext = () => useDQL('$this');

/** The value of an expression as in `useDQL`, or `undefined` if the expression fails. */
export function useDQLData(expression: string | DqlExpression): unknown {
  const result = useDQL(expression);
  return isOk(result) ? result.ok : undefined;
}

/** The number of zones of the same kind between the component and the zone that is meant. */
type Options = { index?: number };

export const useProductCategories = ({ index = 0 }: Options = {}) =>
  useDQLData(`{{ $(CategoryZone[${index}])}}`);
export const useProductDetail = ({ index = 0 }: Options = {}) => useDQLData(`{{ $(ProductZone[${index}])}}`);
export const useProductIndex = ({ index = 0 }: Options = {}) =>
  useDQLData(`{{ $(ProductIndexZone[${index}])}}`);
