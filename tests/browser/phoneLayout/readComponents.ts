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
const LAID_OUT_COMPONENTS = ['View', 'Text', 'TextInput'];

const flatten = (style: unknown): Record<string, unknown> =>
  Array.isArray(style) ? Object.assign({}, ...style.map(flatten)) : { ...(style as object) };

/** Applies the lengths that an animation has set as inline styles. Tiny differences come from rounding. */
function applyAnimatedLengths(style: Record<string, unknown>, element: HTMLElement): void {
  for (const [name, length] of Object.entries(style)) {
    const [, animatedLength] = /^(-?[\d.]+)px$/.exec(Reflect.get(element.style, name)) ?? [];
    if (animatedLength && Math.abs(Number(animatedLength) - Number(length)) > 0.01)
      style[name] = Number(animatedLength);
  }
}

/** Finds the component of each element in React's tree. Elements that React has not rendered are missing. */
export function readComponents(): Map<Element, Component> {
  const components = new Map<Element, Component>();
  /** `pendingComponent` is the nearest component that has not rendered its element yet. */
  const visit = (fiber: Fiber | null, pendingComponent?: Component): void => {
    if (!fiber) return;
    const { child, memoizedProps, sibling, stateNode, type } = fiber;
    const name = typeof type === 'object' && type?.displayName;
    const component =
      name && LAID_OUT_COMPONENTS.includes(name)
        ? { name, style: flatten(memoizedProps?.style) }
        : pendingComponent;
    const isElement = stateNode instanceof HTMLElement;
    if (isElement && component) {
      applyAnimatedLengths(component.style, stateNode);
      components.set(stateNode, component);
    }
    visit(child, isElement ? undefined : component);
    visit(sibling, pendingComponent);
  };
  const root = document.querySelector('#root') ?? document.body;
  const key = Object.keys(root).find((name) => name.startsWith('__reactContainer$'));
  if (!key) throw new Error('React’s tree was not found.');
  visit(Reflect.get(root, key).stateNode.current);
  return components;
}
