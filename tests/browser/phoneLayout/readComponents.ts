/** The part of React's internal tree that is read here. */
type Fiber = {
  child: Fiber | null;
  memoizedProps: { style?: unknown } | null;
  sibling: Fiber | null;
  stateNode: unknown;
  type: { displayName?: string } | string | null;
};

/** The React Native component that rendered an element. */
export type Component = { name: string; style: Record<string, unknown> };

/**
 * The components that a phone lays out, of which the others are composed. Their names are preserved in the built app.
 */
const NAMES = ['View', 'Text', 'TextInput'];

const flatten = (style: unknown): Record<string, unknown> =>
  Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : { ...(style as object) };

/**
 * Reads the lengths that an animation has written into the element. Other lengths there are rounded, and are ignored.
 */
function takeAnimated(style: Record<string, unknown>, element: HTMLElement): void {
  for (const [name, length] of Object.entries(style)) {
    const [, written] = /^(-?[\d.]+)px$/.exec(Reflect.get(element.style, name)) ?? [];
    if (written && Math.abs(Number(written) - Number(length)) > 0.01) style[name] = Number(written);
  }
}

/** Finds the component of each element in React's tree. The browser's own elements have none. */
export function readComponents(): Map<Element, Component> {
  const components = new Map<Element, Component>();
  /** `above` is the nearest component that has not rendered its element yet. */
  const visit = (fiber: Fiber | null, above?: Component): void => {
    if (!fiber) return;
    const { child, memoizedProps, sibling, stateNode, type } = fiber;
    const name = typeof type === 'object' && type?.displayName;
    const component = name && NAMES.includes(name) ? { name, style: flatten(memoizedProps?.style) } : above;
    const isElement = stateNode instanceof HTMLElement;
    if (isElement && component) {
      takeAnimated(component.style, stateNode);
      components.set(stateNode, component);
    }
    visit(child, isElement ? undefined : component);
    visit(sibling, above);
  };
  const root = document.querySelector('#root') ?? document.body;
  const key = Object.keys(root).find((name) => name.startsWith('__reactContainer$'));
  if (!key) throw new Error('React keeps its tree elsewhere now');
  visit(Reflect.get(root, key).stateNode.current);
  return components;
}
