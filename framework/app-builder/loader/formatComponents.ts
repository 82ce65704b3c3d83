import { readEntries } from '@framework/guards/readers';
import { dropNulls } from '@framework/ui-kit/props/dropNulls';
import { type AppValues, injectAppProps } from './AppValues';
import type { LayoutBuilderObject, LayoutProps } from './LayoutBuilderObject';
import type { PublishedScreenComponent } from './PublishedScreenComponent';

/** A component of a page, with its children. The service returns a flat list. */
type ComponentTree = PublishedScreenComponent & { readonly children: readonly ComponentTree[] };

/**
 * Returns the children of a component, or those of the page, as trees. Components whose parent is missing are omitted.
 */
function buildTreeForComponents(
  components: readonly PublishedScreenComponent[],
  parentId: PublishedScreenComponent['parent_id'] = null,
): ComponentTree[] {
  const byParent = new Map<PublishedScreenComponent['parent_id'], PublishedScreenComponent[]>();
  for (const component of components) {
    const siblings = byParent.get(component.parent_id);
    if (siblings) siblings.push(component);
    else byParent.set(component.parent_id, [component]);
  }
  const buildSubtrees = (id: PublishedScreenComponent['parent_id']): ComponentTree[] => {
    const children = byParent.get(id) ?? [];
    // Of two components with the same id, only the first gets the children, since a component can't contain itself.
    byParent.delete(id);
    return children.map((component) => ({ ...component, children: buildSubtrees(component.id) }));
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
  components: readonly ComponentTree[],
  app: AppValues,
): readonly LayoutBuilderObject[] | undefined =>
  components.length
    ? components.map((component) =>
        toNode(component, injectAppProps(component, app), formatChildObjects(component.children, app)),
      )
    : undefined;

/** Creates the tree of a published page. The first component is the root, which gets no value from the app. */
export function formatApiComponentsAsLayoutBuilderObject(
  [root, ...components]: readonly PublishedScreenComponent[],
  app: AppValues,
): LayoutBuilderObject {
  if (!root) return { id: 'Unknown', type: 'Fragment' };
  return toNode(root, root.props, formatChildObjects(buildTreeForComponents(components), app));
}
