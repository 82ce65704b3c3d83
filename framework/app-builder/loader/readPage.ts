import { isObject } from '@framework/guards/isObject';
import { readEntries } from '@framework/guards/readers';

/** The props that a page sets on a component. The component checks those that it reads. */
export type NodeProps = Readonly<Record<string, unknown>>;

/** A component of a page, with its children. */
export type PageNode = {
  /** The name of the component with the version of the page, such as "SerializableTextV22". */
  readonly type: string;
  readonly props?: NodeProps;
  readonly childObjects?: readonly PageNode[];
};

/**
 * Removes the page's version from a type: "ProductZoneV2V22" becomes "ProductZoneV2", but "ProductZoneV2" becomes
 * "ProductZone".
 */
export const getBaseName = (type: string): string => type.replace(/V(\d+|Next)$/, '');

/** A component as the service returns it. The list is flat, and each component has the id of its parent. */
type PublishedComponent = {
  readonly id: number | string;
  readonly parent_id?: number | string | null;
  readonly type: string;
  readonly props?: NodeProps;
};

const isId = (value: unknown) => typeof value === 'number' || typeof value === 'string';

const isPublished = (value: unknown): value is PublishedComponent =>
  isObject(value) && isId(value.id) && typeof value.type === 'string';

/** Thrown if the response is not a page. It may come from a gateway, so a retry may succeed. */
export class InvalidPageError extends Error {}

/** Prop names that React and React Native reserve. */
const RESERVED = ['children', 'id', 'key', 'ref'];

/** Removes the props that a page has not set. They are null, or an empty list if an expression was cleared. */
const readProps = (props: NodeProps): NodeProps =>
  readEntries(props, (name, value) => {
    const isUnset = value === null || (Array.isArray(value) && value.length === 0);
    return isUnset || RESERVED.includes(name) ? undefined : value;
  });

/** Replaces a page without components. */
const EMPTY_PAGE: PageNode = {
  type: 'RootComponentV22',
  props: { safeArea: true, scroll: true },
  childObjects: [
    {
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
 * Reads a page from the service's response, and returns the tree of its components. The first component is the root.
 * Those whose parent is missing are omitted.
 */
export function readPage(response: unknown): PageNode {
  if (!Array.isArray(response)) throw new InvalidPageError('A published page is not a list of components.');
  if (!response[0]) return EMPTY_PAGE;
  if (!response.every(isPublished)) throw new Error('A component of a published page has no id or no type.');
  const [root, ...components] = response;
  type Id = PublishedComponent['parent_id'];
  const byParent = new Map<Id, PublishedComponent[]>();
  for (const component of components) {
    const siblings = byParent.get(component.parent_id);
    if (siblings) siblings.push(component);
    else byParent.set(component.parent_id, [component]);
  }
  /** The children of the root have no parent id, and those of all others the component's own id. */
  function createNode({ id, props, type }: PublishedComponent, parentId: Id = id): PageNode {
    const children = byParent.get(parentId);
    // Of two components with the same id, only the first gets the children, since a component can't contain itself.
    byParent.delete(parentId);
    return {
      type,
      props: props && readProps(props),
      childObjects: children?.map((child) => createNode(child)),
    };
  }
  return createNode(root, null);
}
