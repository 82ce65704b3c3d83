import type { NodeProps, PageNode } from '@framework/app-builder/loader/readPage';

let count = 0;

/** Creates a component of a page, in the form that the loader returns. */
export function component(
  name: string,
  props: NodeProps = {},
  ...childObjects: readonly PageNode[]
): PageNode {
  count += 1;
  return { id: `${count}`, type: `${name}V22`, props, childObjects };
}
