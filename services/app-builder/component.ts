/** A component on a published page: its kind, its props, and the components inside it. */
export type PageComponent = {
  kind: string;
  props: Readonly<Record<string, unknown>>;
  children: readonly PageComponent[];
};

export const component = (
  kind: string,
  props: PageComponent['props'] = {},
  ...children: readonly PageComponent[]
): PageComponent => ({
  kind,
  props,
  children,
});

export const createPage = (...children: readonly PageComponent[]): PageComponent =>
  component('RootComponent', {}, ...children);

/** The app-builder version of all components. */
const VERSION = 22;

/** Converts a page to the app-builder's format: a flat list, in which each component contains its parent's id. */
export function publish(root: PageComponent) {
  const published: object[] = [];
  const add = (node: PageComponent, parentId: number | null) => {
    const { kind, props } = node;
    const id = published.length + 1;
    published.push({
      id,
      parent_id: parentId,
      type: `${kind}V${VERSION}`,
      type_id: 1000 + id,
      version: VERSION,
      name: kind,
      props,
    });
    for (const child of node.children) add(child, id === 1 ? null : id);
  };
  add(root, null);
  return published;
}
