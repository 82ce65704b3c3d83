import { parseMixedExpression } from '@framework/app-builder/dql/text/parse';
import type { LayoutBuilderObject, LayoutProps } from '@framework/app-builder/loader/LayoutBuilderObject';
import { isOk } from '@framework/results/results';

let count = 0;

/** A part of a page as the app has it once the page is loaded. */
export function part(
  name: string,
  props: LayoutProps = {},
  ...childObjects: readonly LayoutBuilderObject[]
): LayoutBuilderObject {
  count += 1;
  return { id: `${count}`, type: `${name}V22`, type_id: count, version: 22, props, childObjects };
}

/** A text with data in it, as pages carry it. */
export function bind(text: string) {
  const expression = parseMixedExpression(text);
  if (isOk(expression)) return expression.ok;
  throw new Error(expression.failure);
}
