import { act, type ReactElement } from 'react';
import { NativeModules } from 'react-native';

/**
 * The toolkit's renderer for phones, with a native side that draws nothing. It decides like a phone which view gets a
 * touch, which other tests can't check. Import it before the components.
 */

// The test preset replaces these modules.
jest.unmock('react-native/Libraries/Components/View/View');
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent');
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry');
jest.unmock('react-native/Libraries/ReactNative/UIManager');
jest.unmock('react-native/Libraries/Text/Text');

type Node = { children: Node[]; handle: unknown; props: { text?: string }; tag: number };
export type Point = readonly [x: number, y: number];

let shown: Node[] = [];
let dispatch: (handle: unknown, type: string, event: object) => void;

const cloneWithProps = (node: Node, props: object): Node => ({ ...node, props: { ...node.props, ...props } });

const nativeSide = {
  appendChild: (parent: Node, child: Node) => void parent.children.push(child),
  appendChildToSet: (nodes: Node[], child: Node) => void nodes.push(child),
  cloneNodeWithNewChildren: (node: Node): Node => ({ ...node, children: [] }),
  cloneNodeWithNewChildrenAndProps: (node: Node, props: object): Node => ({
    ...cloneWithProps(node, props),
    children: [],
  }),
  cloneNodeWithNewProps: cloneWithProps,
  completeRoot(_surface: number, nodes: Node[]) {
    shown = nodes;
  },
  createChildSet: () => [],
  createNode: (tag: number, _view: string, _surface: number, props: object, handle: unknown): Node => ({
    children: [],
    handle,
    props,
    tag,
  }),
  registerEventHandler(handler: typeof dispatch) {
    dispatch = handler;
  },
  setIsJSResponder() {},
};
Object.assign(Reflect.get(globalThis, 'nativeFabricUIManager'), nativeSide);
NativeModules.NativeDOMCxx = {
  linkRootNode: () => ({}),
  measure: (_node: unknown, tell: (...box: number[]) => void) => tell(0, 0, 400, 800, 0, 0),
};

const SURFACE = 1;

export function drawOnPhone(element: ReactElement | null): void {
  // biome-ignore lint/suspicious/noReactNativeDeepImports: the toolkit gives it to nobody.
  const { default: renderer } = require('react-native/Libraries/Renderer/shims/ReactFabric');
  act(() => void renderer.render(element, SURFACE, undefined, true));
}

// A control still looks pressed for a moment after the finger has left. That must not outlive the test.
afterEach(() => drawOnPhone(null));

function findText(text: string, nodes = shown, parent?: Node): Node | undefined {
  for (const node of nodes) {
    const found = node.props.text === text ? parent : findText(text, node.children, node);
    if (found) return found;
  }
  return undefined;
}

/** Tells all views that they have been laid out. */
export function layOut(nodes = shown): void {
  const layout = { height: 100, width: 400, x: 0, y: 0 };
  for (const { children, handle, props } of nodes) {
    // A bare text has no place of its own.
    if (props.text === undefined) act(() => dispatch(handle, 'topLayout', { layout }));
    layOut(children);
  }
}

/** Puts a finger on a text, moves it from point to point, and lifts it at the last one. */
export function moveFinger(text: string, first: Point, ...way: Point[]): void {
  const target = findText(text);
  if (!target) throw new Error(`There is no "${text}".`);
  const tell = (type: string, [pageX, pageY]: Point, isDown = true) => {
    const touch = { identifier: 0, pageX, pageY, target: target.tag, timestamp: Date.now() };
    const event = { ...touch, changedTouches: [touch], touches: isDown ? [touch] : [] };
    act(() => dispatch(target.handle, type, event));
  };
  tell('topTouchStart', first);
  for (const point of way) tell('topTouchMove', point);
  tell('topTouchEnd', way.at(-1) ?? first, false);
}
