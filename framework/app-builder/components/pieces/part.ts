import type { LayoutBuilderObject, LayoutProps } from '@framework/app-builder/loader/LayoutBuilderObject';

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
