import type { LayoutBuilderObject, LayoutProps } from '@framework/app-builder/loader/LayoutBuilderObject';

let count = 0;

/** Creates a component of a page, in the form that the loader returns. */
export function component(
  name: string,
  props: LayoutProps = {},
  ...childObjects: readonly LayoutBuilderObject[]
): LayoutBuilderObject {
  count += 1;
  return { id: `${count}`, type: `${name}V22`, props, childObjects };
}
