import { applyStyle } from '@tests/browser/phoneLayout/applyStyle';
import { act, type ReactElement } from 'react';
import { NativeModules } from 'react-native';
import { type Node as Frame, loadYoga, MeasureMode, type Yoga } from 'yoga-layout/load';
import {
  type Announcement,
  type Box,
  compareBoxes,
  listReachable,
  readAfter,
  skippedByKeyboard,
} from './screenReader';

/*
 * React Native's renderer for phones, with a native side that paints nothing. Like a phone, it determines which view
 * gets a touch, and in which order a screen reader visits the views, which other tests can't check. Import it before
 * the components.
 */

// The test preset replaces these modules.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');
jest.unmock('react-native/Libraries/Components/View/View');
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent');
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry');
jest.unmock('react-native/Libraries/ReactNative/UIManager');
jest.unmock('react-native/Libraries/Text/Text');

type Props = {
  accessibilityLabel?: string;
  accessible?: boolean;
  focusable?: boolean;
  importantForAccessibility?: string;
  text?: string;
};
type Node = { children: Node[]; handle: unknown; props: Props; tag: number; view: string };
export type Point = readonly [x: number, y: number];

let roots: Node[] = [];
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
    roots = nodes;
  },
  createChildSet: () => [],
  createNode: (tag: number, view: string, _surface: number, props: object, handle: unknown): Node => ({
    children: [],
    handle,
    props: { ...props },
    tag,
    view,
  }),
  dispatchCommand() {},
  registerEventHandler(handler: typeof dispatch) {
    dispatch = handler;
  },
  setIsJSResponder() {},
  // Discrete events make React render synchronously.
  unstable_DiscreteEventPriority: 1,
  unstable_getCurrentEventPriority: () => 1,
};
Object.assign(Reflect.get(globalThis, 'nativeFabricUIManager'), nativeSide);
NativeModules.NativeDOMCxx = {
  getChildNodes: ({ children }: Node) => children.map(({ handle }) => handle),
  linkRootNode: () => ({}),
  setNativeProps() {},
  measure: (_node: unknown, callback: (...box: number[]) => void) => callback(0, 0, 400, 800, 0, 0),
  measureLayout(node: Node, ancestor: Node, _fail: unknown, callback: (...box: number[]) => void) {
    computeLayout();
    const [[left, top], [startLeft, startTop]] = [
      getScreenPosition(node.tag),
      getScreenPosition(ancestor.tag),
    ];
    const { bottom, right, ...start } = getBox(node);
    callback(left - startLeft, top - startTop, right - start.left, bottom - start.top);
  },
};

const SURFACE = 1;

export function renderOnPhone(element: ReactElement | null): void {
  // biome-ignore lint/suspicious/noReactNativeDeepImports: React Native does not export it.
  const { default: renderer } = require('react-native/Libraries/Renderer/shims/ReactFabric');
  act(() => void renderer.render(element, SURFACE, undefined, true));
}

// A control still looks pressed for a moment after the touch has ended. That must not outlive the test.
afterEach(() => renderOnPhone(null));

function findText(text: string, nodes = roots, parent?: Node): Node | undefined {
  for (const node of nodes) {
    const match = node.props.text === text ? parent : findText(text, node.children, node);
    if (match) return match;
  }
  return undefined;
}

const WINDOW = { height: 800, width: 400 };
const LETTER = { height: 20, width: 8 };

let yoga: Yoga;
beforeAll(async () => {
  yoga = await loadYoga();
});

const getTexts = ({ children, props }: Node): string[] =>
  props.text === undefined ? children.flatMap(getTexts) : [props.text];

/** Builds the phone's layout tree. All its letters have the same size. */
function createLayoutNode(node: Node): Frame {
  const frame = yoga.Node.create();
  applyStyle(frame, node.props);
  if (node.view !== 'RCTText') {
    node.children.forEach((child, index) => void frame.insertChild(createLayoutNode(child), index));
    return frame;
  }
  frame.setMeasureFunc((maxWidth, mode) => {
    const length = getTexts(node).join('').length * LETTER.width;
    const width = mode === MeasureMode.Undefined ? length : Math.min(length, maxWidth);
    return { height: Math.ceil(length / width || 1) * LETTER.height, width };
  });
  return frame;
}

const boxes = new Map<number, Box>();

/** Sets the position of each view within its parent. */
function computeLayout(): void {
  const root = yoga.Node.create();
  applyStyle(root, WINDOW);
  const frames = roots.map(createLayoutNode);
  frames.forEach((frame, index) => void root.insertChild(frame, index));
  root.calculateLayout(undefined, undefined);
  const storeBoxes = ({ children, tag, view }: Node, frame: Frame) => {
    const { height, left, top, width } = frame.getComputedLayout();
    boxes.set(tag, { bottom: top + height, left, right: left + width, top });
    if (view !== 'RCTText') children.forEach((child, index) => void storeBoxes(child, frame.getChild(index)));
  };
  roots.forEach((node, index) => void storeBoxes(node, frames[index] as Frame));
}

/** Lays out all views, and sends their layout events. */
export function layOut(): void {
  computeLayout();
  for (const node of flattenTree(roots)) {
    // Raw text has no view.
    if (node.view === 'RCTRawText') continue;
    const { bottom, left: x, right, top: y } = getBox(node);
    const layout = { height: bottom - y, width: right - x, x, y };
    act(() => dispatch(node.handle, 'topLayout', { layout }));
  }
}

const flattenTree = (nodes: Node[]): Node[] => nodes.flatMap((node) => [node, ...flattenTree(node.children)]);

const getBox = ({ tag }: Node): Box => boxes.get(tag) ?? { bottom: 0, left: 0, right: 0, top: 0 };

/** Returns the position of a view on the screen. */
function getScreenPosition(tag: number): Point {
  const ancestors = flattenTree(roots).filter((node) =>
    flattenTree([node]).some((inner) => inner.tag === tag),
  );
  return ancestors.map(getBox).reduce<Point>(([x, y], { left, top }) => [x + left, y + top], [0, 0]);
}

/** Returns whether the content of a view is larger than the view, and can be scrolled. */
function canScroll(node: Node): boolean {
  const { bottom, left, right, top } = getBox(node);
  const isLarger = (content: Box) => content.bottom > bottom - top || content.right > right - left;
  return node.view.endsWith('ScrollView') && node.children.map(getBox).some(isLarger);
}

const isInOrder = ({ tag }: Node) => !readAfter.has(tag);

/** Returns everything that a screen reader announces, in the reading order. */
function listAnnouncements(nodes: Node[], ancestors: readonly Node[] = []): Announcement[] {
  const ordered = nodes.toSorted((a, b) => compareBoxes(getBox(a), getBox(b)));
  return ordered.flatMap((node) => {
    const { children, props, tag, view } = node;
    if (props.importantForAccessibility === 'no-hide-descendants') return [];
    const text = props.accessibilityLabel || (view === 'RCTText' && getTexts(node).join(''));
    const scrollableAncestors = canScroll(node) ? [...ancestors, node] : ancestors;
    const own = text
      ? [{ scrollableAncestors, text }]
      : listAnnouncements(children.filter(isInOrder), scrollableAncestors);
    const followers = flattenTree(roots).filter((other) => readAfter.get(other.tag) === tag);
    return [...own, ...listAnnouncements(followers)];
  });
}

/** Returns the labels and text on the screen, in the order in which a screen reader visits them. */
export const listAnnounced = (): string[] => listReachable(listAnnouncements(roots.filter(isInOrder)));

/** Returns the labels of the controls that the keyboard's focus reaches. */
export const listFocusable = (nodes = roots): (string | undefined)[] =>
  nodes.flatMap(({ children, props, tag }) => [
    // Either prop makes a view focusable.
    ...(props.accessible || props.focusable ? [props.accessibilityLabel] : []),
    ...(skippedByKeyboard.has(tag) ? [] : listFocusable(children)),
  ]);

/** Puts a finger on a text, moves it from point to point, and lifts it at the last one. */
export function moveFinger(text: string, first: Point, ...path: Point[]): void {
  const target = findText(text);
  if (!target) throw new Error(`There is no "${text}".`);
  const emit = (type: string, [pageX, pageY]: Point, isDown = true) => {
    const touch = { identifier: 0, pageX, pageY, target: target.tag, timestamp: Date.now() };
    const event = { ...touch, changedTouches: [touch], touches: isDown ? [touch] : [] };
    act(() => dispatch(target.handle, type, event));
  };
  emit('topTouchStart', first);
  for (const point of path) emit('topTouchMove', point);
  emit('topTouchEnd', path.at(-1) ?? first, false);
}

type Input = string | readonly [field: string, text: string];

/**
 * Presses controls, and types into fields, by their labels, or by the names of their native views. All events arrive in
 * one batch, as after a busy JavaScript thread. The text "\n" represents the keyboard's return key.
 */
export function pressInOneBatch(...steps: readonly Input[]): void {
  const events = steps.flatMap((step): [Node, string, object][] => {
    const [label, text] = typeof step === 'string' ? [step] : step;
    // The view that is rendered last is on top.
    const target = flattenTree(roots).findLast(
      ({ props, view }) => props.accessibilityLabel === label || view === label,
    );
    if (!target) throw new Error(`There is no "${label}".`);
    if (text === '\n') return [[target, 'topSubmitEditing', { text }]];
    if (text !== undefined) return [[target, 'topChange', { eventCount: 1, text }]];
    const touch = { identifier: 0, pageX: 0, pageY: 0, target: target.tag, timestamp: Date.now() };
    const event = { ...touch, changedTouches: [touch] };
    return [
      [target, 'topTouchStart', { ...event, touches: [touch] }],
      [target, 'topTouchEnd', { ...event, touches: [] }],
    ];
  });
  act(() => {
    for (const [{ handle, tag }, type, event] of events) dispatch(handle, type, { ...event, target: tag });
  });
}
