/** A component on a published page: its kind, its props, and the components inside it. */
export type Part = {
  kind: string;
  props: Readonly<Record<string, unknown>>;
  parts: readonly Part[];
};

export const part = (kind: string, props: Part['props'] = {}, ...parts: readonly Part[]): Part => ({
  kind,
  props,
  parts,
});

export const page = (...parts: readonly Part[]): Part => part('RootComponent', {}, ...parts);

/** The app-builder version of all components. */
const VERSION = 22;

/** Converts a page to the app-builder's format: a flat list, in which each component contains its parent's id. */
export function publish(root: Part) {
  const published: object[] = [];
  const add = (node: Part, parentId: number | null) => {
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
    for (const child of node.parts) add(child, id === 1 ? null : id);
  };
  add(root, null);
  return published;
}
