import type { Config, Node, Yoga } from 'yoga-layout/load';
import { applyStyle } from './applyStyle';
import { measureText } from './measureText';
import type { Component } from './readComponents';

/** An element that the toolkit drew, and what a phone has in its place. */
export type Pair = { component: Component; element: HTMLElement; node: Node };

/** Elements without a box of their own count for nothing in a layout. */
function findChildren(element: Element): Element[] {
  return [...element.children].flatMap((child) => {
    const { display } = getComputedStyle(child);
    if (display === 'contents') return findChildren(child);
    return display === 'none' ? [] : child;
  });
}

/** The box that an element has in the browser, as a style. */
function readBox(element: Element): Record<string, unknown> {
  const style = getComputedStyle(element);
  const names = ['height', 'left', 'marginBottom', 'marginLeft', 'marginRight', 'marginTop', 'top', 'width'];
  const lengths = names.map((name) => [name, Number.parseFloat(Reflect.get(style, name))]);
  const position = style.position === 'fixed' ? 'absolute' : style.position;
  return { ...Object.fromEntries(lengths), position };
}

/**
 * Builds what a phone lays out for the page. Three things are left to the browser: the size of a text, because the fonts
 * are its own; the box of an element that a phone doesn't have (a drawing, a video, a frame); and that of a sheet over the
 * whole window, which a phone's system places.
 */
export function buildPhoneTree(yoga: Yoga, config: Config, components: Map<Element, Component>) {
  const pairs: Pair[] = [];
  const build = (element: Element): Node => {
    const node = yoga.Node.create(config);
    const component = components.get(element);
    if (component && component.style.position !== 'fixed') {
      applyStyle(node, component.style);
      pairs.push({ component, element: element as HTMLElement, node });
    } else {
      applyStyle(node, readBox(element));
    }
    if (component && component.name !== 'View') node.setMeasureFunc(measureText(element));
    else findChildren(element).forEach((child, at) => void node.insertChild(build(child), at));
    return node;
  };
  return { pairs, root: build(document.body) };
}
