import type { LayoutBuilderObject, LayoutProps } from '@framework/app-builder/loader/LayoutBuilderObject';

let count = 0;

/** Makes a part of a page in the form that it has once the page is loaded. */
export function part(
  name: string,
  props: LayoutProps = {},
  ...childObjects: readonly LayoutBuilderObject[]
): LayoutBuilderObject {
  count += 1;
  return { id: `${count}`, type: `${name}V22`, type_id: count, version: 22, props, childObjects };
}
