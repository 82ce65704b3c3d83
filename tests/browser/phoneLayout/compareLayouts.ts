import type { ElementAndNode } from './buildPhoneTree';
import { findCovered } from './findCovered';
import { findCut } from './findCut';
import { findBeyondContent, findUnscrollable } from './findUnscrollable';
import { layOutPage } from './layOutPage';

/** Left, top, width and height in points, inside the parent and before any transformation. */
type Box = number[];

/** Browsers round to whole points. */
const TOLERANCE = 1.5;

function readBrowserBox({
  offsetHeight,
  offsetLeft,
  offsetParent,
  offsetTop,
  offsetWidth,
}: HTMLElement): Box {
  // Browsers measure from inside the parent's border, phones from outside.
  const { clientLeft, clientTop } = offsetParent ?? document.body;
  return [offsetLeft + clientLeft, offsetTop + clientTop, offsetWidth, offsetHeight];
}

function readPhoneBox({ node }: ElementAndNode): Box {
  const { height, left, top, width } = node.getComputedLayout();
  return [left, top, width, height];
}

function describe([left = 0, top = 0, width = 0, height = 0]: Box): string {
  return `${Math.round(width)} x ${Math.round(height)} at ${Math.round(left)}, ${Math.round(top)}`;
}

/**
 * Lays out the browser's page with the phone's engine, and returns a line for each box that differs. Everything is read
 * at the same moment, so animations do not matter.
 */
export async function compareLayouts(): Promise<string[]> {
  const pairs = await layOutPage();
  const differences = pairs.flatMap((pair) => {
    const { component, element } = pair;
    const browser = readBrowserBox(element);
    const phone = readPhoneBox(pair);
    if (browser.every((length, side) => Math.abs(length - Number(phone[side])) <= TOLERANCE)) return [];
    const text = (element.ariaLabel ?? element.textContent ?? '').slice(0, 30);
    const boxes = `browser ${describe(browser)}, phone ${describe(phone)}`;
    return `${component.name} "${text}": ${boxes}, by ${JSON.stringify(component.style)}`;
  });
  return [...differences, ...findCut(pairs), ...findUnscrollable(), ...findBeyondContent(), ...findCovered()];
}
