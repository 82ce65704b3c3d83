import type { NodeProps, PageNode } from '@framework/app-builder/loader/readPage';

/** Creates a component of a page, in the form that the loader returns. */
export const component = (
  name: string,
  props: NodeProps = {},
  ...childObjects: readonly PageNode[]
): PageNode => ({ type: `${name}V22`, props, childObjects });
