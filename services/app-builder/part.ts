/** A part of a page, as somebody who builds it puts it there: its kind, its settings, and what lies in it. */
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

/** The version that all parts were built with. */
const VERSION = 22;

/** A page as it is published: all its parts in one row, the root first. What lies directly in the root has no parent. */
export function publish(root: Part) {
  const published: object[] = [];
  const add = ({ kind, parts, props }: Part, parentId: number | null) => {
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
    for (const child of parts) add(child, id === 1 ? null : id);
  };
  add(root, null);
  return published;
}
