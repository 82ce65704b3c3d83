import { readEntries } from '@framework/guards/readers';
import { dropNulls } from '@framework/ui-kit/props/dropNulls';
import type { LayoutBuilderObject, LayoutProps } from './LayoutBuilderObject';
import type { PublishedScreenComponent } from './PublishedScreenComponent';

/** Prop names that React and React Native reserve. */
const RESERVED = ['children', 'id', 'key', 'ref'];

/** Removes the props that a page has not set. They are null, or an empty list if an expression was cleared. */
const readProps = (props: LayoutProps): LayoutProps =>
  readEntries(dropNulls(props), (name, value) =>
    RESERVED.includes(name) || (Array.isArray(value) && value.length === 0) ? undefined : value,
  );

const toNode = (
  { id, props, type }: PublishedScreenComponent,
  childObjects: LayoutBuilderObject['childObjects'],
): LayoutBuilderObject => ({ id: String(id), type, props: props && readProps(props), childObjects });

/** Replaces a page without components. */
const EMPTY_PAGE: LayoutBuilderObject = {
  id: 'root',
  type: 'RootComponentV22',
  props: { safeArea: true, scroll: true },
  childObjects: [
    {
      id: 'message',
      type: 'SerializableTextV22',
      props: {
        accessibilityLabel: 'text',
        accessible: true,
        style: { fontSize: 14, letterSpacing: 0, lineHeight: 16, marginTop: 30, textAlign: 'center' },
        text: 'Sorry no Layout Builder Object found',
      },
    },
  ],
};

/**
 * Creates the tree of a published page from the service's flat list. The first component is the root. Components whose
 * parent is missing are omitted.
 */
export function formatApiComponentsAsLayoutBuilderObject([
  root,
  ...components
]: readonly PublishedScreenComponent[]): LayoutBuilderObject {
  if (!root) return EMPTY_PAGE;
  type Id = PublishedScreenComponent['parent_id'];
  const byParent = new Map<Id, PublishedScreenComponent[]>();
  for (const component of components) {
    const siblings = byParent.get(component.parent_id);
    if (siblings) siblings.push(component);
    else byParent.set(component.parent_id, [component]);
  }
  const createChildren = (parentId: Id): readonly LayoutBuilderObject[] | undefined => {
    const children = byParent.get(parentId);
    // Of two components with the same id, only the first gets the children, since a component can't contain itself.
    byParent.delete(parentId);
    return children?.map((component) => toNode(component, createChildren(component.id)));
  };
  return toNode(root, createChildren(null));
}
