import { type Node, Overflow } from 'yoga-layout/load';
import type { ElementAndNode } from './buildPhoneTree';
import { getContentSize, isCut, isText } from './findCut';
import { layOutPage } from './layOutPage';

/** How far the "X" of a banner extends beyond its corner, plus the browser's rounding. */
const OVERHANG = 5 + 1.5;

const isImage = ({ element }: ElementAndNode) => element.matches(':has(> img, > svg, > video, > iframe)');

/** Returns whether the box overflows one of its ancestors, up to the scroll container. */
function isOverflowing(node: Node): boolean {
  const box = node.getComputedLayout();
  for (let view = node.getParent(); view; view = view.getParent()) {
    if (view.getOverflow() === Overflow.Scroll) return false;
    const { height, left, top, width } = view.getComputedLayout();
    const overflow = [-box.left, -box.top, box.left + box.width - width, box.top + box.height - height];
    if (Math.max(...overflow) > OVERHANG) return true;
    box.left += left;
    box.top += top;
  }
  return false;
}

/** Returns whether an element with a `testID` would cover what is below it on a phone. */
const isTooTall = ({ element, node }: ElementAndNode) =>
  element.dataset.testid && node.getComputedHeight() > 2 * element.offsetHeight;

function findFault(pair: ElementAndNode): string | undefined {
  const { height, width } = getContentSize(pair.node);
  if (width < 1 || height < 1) return 'has no space';
  if (isText(pair) && isCut(pair)) return 'is cut';
  return isOverflowing(pair.node) ? 'lies outside of its box' : undefined;
}

/**
 * Lays out the page like a phone, and returns a line for each text and image that isn't completely visible. It begins
 * with the surrounding `testID`. An element with such an id is itself reported if it is much taller than in a browser.
 */
export async function findUnreadable(): Promise<string[]> {
  const pairs = await layOutPage();
  const tooTall = pairs.filter(isTooTall).map(({ element }) => `${element.dataset.testid} is too high`);
  const content = pairs.filter((pair) => isText(pair) || isImage(pair));
  const faults = content.flatMap((pair) => {
    const fault = findFault(pair);
    const { element } = pair;
    const testId = element.closest<HTMLElement>('[data-testid]')?.dataset.testid;
    return fault ? `${testId}: "${element.textContent || 'A picture'}" ${fault}` : [];
  });
  return [...tooTall, ...faults];
}
