import type { Config, Node, Yoga } from 'yoga-layout/load';
import { applyStyle } from './applyStyle';
import { measureText } from './measureText';
import type { Component } from './readComponents';

/** An element of the page, with its component and its node in the phone's layout. */
export type ElementAndNode = { component: Component; element: HTMLElement; node: Node };

/** Returns the children that have a box. */
function findChildren(element: Element): Element[] {
  return [...element.children].flatMap((child) => {
    const { contentVisibility, display } = getComputedStyle(child);
    if (display === 'contents') return findChildren(child);
    return display === 'none' || contentVisibility === 'hidden' ? [] : child;
  });
}

/** Returns the position and size of an element in the browser, as a style. */
function readBox(element: Element): Record<string, unknown> {
  const style = getComputedStyle(element);
  const names = ['height', 'left', 'marginBottom', 'marginLeft', 'marginRight', 'marginTop', 'top', 'width'];
  const lengths = names.map((name) => [name, Number.parseFloat(Reflect.get(style, name))]);
  const position = style.position === 'fixed' ? 'absolute' : style.position;
  return { ...Object.fromEntries(lengths), position };
}

/**
 * Builds the phone's layout tree for the page. Three sizes are taken from the browser: those of text, since the fonts
 * are the browser's; those of elements that a phone doesn't have, such as SVGs, videos and iframes; and those of
 * sheets over the whole window, which Android places.
 */
export function buildPhoneTree(yoga: Yoga, config: Config, components: Map<Element, Component>) {
  const pairs: ElementAndNode[] = [];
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
    else findChildren(element).forEach((child, index) => void node.insertChild(build(child), index));
    return node;
  };
  return { pairs, root: build(document.body) };
}
