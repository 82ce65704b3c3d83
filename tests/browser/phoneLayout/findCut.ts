import { Edge } from 'yoga-layout/load';
import type { Pair } from './buildPhoneTree';
import { copyText } from './measureText';

const isTold = (text: Element): boolean =>
  text.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
  !text.closest('[inert], [aria-hidden=true]');

/** The letters of a font may reach a little out of their lines, and browsers round. */
const TOLERANCE = 3;

/**
 * Finds the texts that don't fit into their boxes on a phone: it draws no letter outside, and breaks a word that is too
 * long.
 */
export const findCut = (pairs: readonly Pair[]): string[] =>
  pairs.flatMap(({ component, element, node }) => {
    if (component.name !== 'Text' || !element.textContent || !isTold(element)) return [];
    const [left, top, right, bottom] = [Edge.Left, Edge.Top, Edge.Right, Edge.Bottom].map(
      (edge) => node.getComputedPadding(edge) + node.getComputedBorder(edge),
    );
    const { height, width } = node.getComputedLayout();
    const room = {
      height: height - Number(top) - Number(bottom),
      width: width - Number(left) - Number(right),
    };
    const needed = copyText(element)(room.width);
    const isCut = needed.height > room.height + TOLERANCE || needed.width > room.width + TOLERANCE;
    return isCut ? `"${element.textContent.slice(0, 30)}" is cut` : [];
  });
