import { Edge, type Node } from 'yoga-layout/load';
import type { ElementAndNode } from './buildPhoneTree';
import { createTextMeasurer } from './measureText';

/** Returns the size without paddings and borders. */
export function getContentSize(node: Node): { height: number; width: number } {
  const { height, width } = node.getComputedLayout();
  const getEdges = (...edges: Edge[]) =>
    edges.reduce((sum, edge) => sum + node.getComputedPadding(edge) + node.getComputedBorder(edge), 0);
  return { height: height - getEdges(Edge.Top, Edge.Bottom), width: width - getEdges(Edge.Left, Edge.Right) };
}

/** In pixels. Glyphs may extend a little beyond their lines, and browsers round. */
const TOLERANCE = 3;

/**
 * Returns whether a text doesn't fit into its box: phones clip letters outside of it, and break a word that is too
 * long.
 */
export function isCut({ element, node }: ElementAndNode): boolean {
  const available = getContentSize(node);
  const required = createTextMeasurer(element)(available.width);
  return required.height > available.height + TOLERANCE || required.width > available.width + TOLERANCE;
}

const isVisible = ({ element: text }: ElementAndNode): boolean =>
  text.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
  !text.closest('[inert], [aria-hidden=true]');

export const isText = ({ component, element }: ElementAndNode): boolean =>
  component.name === 'Text' && element.textContent !== '';

/** Nothing scrolls in these. A link may contain whole lists. */
const CONTROL = '[role=button], [role=img]';

const getOverlap = (from: number, to: number, otherFrom: number, otherTo: number) =>
  Math.min(to, otherTo) - Math.max(from, otherFrom);

function isOver(text: Element, other: Element): boolean {
  const [box, otherBox] = [text.getBoundingClientRect(), other.getBoundingClientRect()];
  const width = getOverlap(box.left, box.right, otherBox.left, otherBox.right);
  const height = getOverlap(box.top, box.bottom, otherBox.top, otherBox.bottom);
  return Math.min(width, height) > TOLERANCE;
}

/** Returns a line for each pair of overlapping text elements in a control. */
const findOverlapping = (texts: readonly Element[]): string[] =>
  texts.flatMap((text, index) =>
    texts
      .slice(index + 1)
      .filter(
        (other) => text.closest(CONTROL)?.contains(other) && !text.contains(other) && isOver(text, other),
      )
      .map((other) => `"${other.textContent}" lies over "${text.textContent}"`),
  );

/** Returns a line for each text that is not completely visible, or overlaps another one. */
export function findCut(pairs: readonly ElementAndNode[]): string[] {
  const texts = pairs.filter((pair) => isText(pair) && isVisible(pair));
  const cut = texts.filter(isCut).map(({ element }) => `"${element.textContent?.slice(0, 30)}" is cut`);
  return [...cut, ...findOverlapping(texts.map(({ element }) => element))];
}
