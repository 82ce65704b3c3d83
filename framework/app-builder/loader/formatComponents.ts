import { readEntries } from '@framework/guards/readers';
import { dropNulls } from '@framework/ui-kit/props/ignoreNullProps';
import { type AppValues, addAppValue } from './AppValues';
import type { LayoutBuilderObject, LayoutProps } from './LayoutBuilderObject';
import type { PublishedScreenComponent } from './PublishedScreenComponent';

/** A part of a page with the parts inside it. The service returns a flat list. */
type PartTree = PublishedScreenComponent & { readonly children: readonly PartTree[] };

/**
 * Returns the parts inside another part, or directly in the page, each with its own children. Parts whose parent is
 * missing are omitted.
 */
function buildTreeForComponents(
  parts: readonly PublishedScreenComponent[],
  parentId: PublishedScreenComponent['parent_id'] = null,
): PartTree[] {
  const byParent = new Map<PublishedScreenComponent['parent_id'], PublishedScreenComponent[]>();
  for (const part of parts) {
    const siblings = byParent.get(part.parent_id);
    if (siblings) siblings.push(part);
    else byParent.set(part.parent_id, [part]);
  }
  const buildSubtrees = (id: PublishedScreenComponent['parent_id']): PartTree[] => {
    const children = byParent.get(id) ?? [];
    // Of two parts with the same id, only the first gets the children, since a part can't contain itself.
    byParent.delete(id);
    return children.map((part) => ({ ...part, children: buildSubtrees(part.id) }));
  };
  return buildSubtrees(parentId);
}

/** Prop names that React and React Native reserve. */
const RESERVED = ['children', 'id', 'key', 'ref'];

/** Removes the props that a page has not set. They are null, or an empty list if an expression was cleared. */
const readProps = (props: LayoutProps): LayoutProps =>
  readEntries(dropNulls(props), (name, value) =>
    RESERVED.includes(name) || (Array.isArray(value) && value.length === 0) ? undefined : value,
  );

const toNode = (
  { id, name, type, type_id, version }: PublishedScreenComponent,
  props: LayoutBuilderObject['props'],
  childObjects: LayoutBuilderObject['childObjects'],
): LayoutBuilderObject => ({
  id: String(id),
  type,
  type_id,
  version,
  props: props && readProps(props),
  metadata: { name },
  ...(childObjects && { childObjects }),
});

const formatChildObjects = (
  parts: readonly PartTree[],
  app: AppValues,
): readonly LayoutBuilderObject[] | undefined =>
  parts.length
    ? parts.map((part) => toNode(part, addAppValue(part, app), formatChildObjects(part.children, app)))
    : undefined;

/** Creates the tree of a published page. The first part is its root, and the only part without a value from the app. */
export function formatApiComponentsAsLayoutBuilderObject(
  [root, ...parts]: readonly PublishedScreenComponent[],
  app: AppValues,
): LayoutBuilderObject {
  if (!root) return { id: 'Unknown', type: 'Fragment' };
  return toNode(root, root.props, formatChildObjects(buildTreeForComponents(parts), app));
}
