import { type Node, Overflow } from 'yoga-layout/load';
import type { Pair } from './buildPhoneTree';
import { getInside, isCut, isText } from './findCut';
import { layOutPage } from './layOutPage';

/** How far the cross of a banner stands out from its corner, and browsers round. */
const OVERHANG = 5 + 1.5;

const isPicture = ({ element }: Pair) => element.matches(':has(> img, > svg, > video, > iframe)');

/** Whether a part of the box lies outside of a view around it, up to the one that scrolls. */
function sticksOut(node: Node): boolean {
  const box = node.getComputedLayout();
  for (let view = node.getParent(); view; view = view.getParent()) {
    if (view.getOverflow() === Overflow.Scroll) return false;
    const { height, left, top, width } = view.getComputedLayout();
    const beyond = [-box.left, -box.top, box.left + box.width - width, box.top + box.height - height];
    if (Math.max(...beyond) > OVERHANG) return true;
    box.left += left;
    box.top += top;
  }
  return false;
}

function findFault(pair: Pair): string | undefined {
  const { height, width } = getInside(pair.node);
  if (width < 1 || height < 1) return 'has no room';
  if (isText(pair) && isCut(pair)) return 'is cut';
  return sticksOut(pair.node) ? 'lies outside of its box' : undefined;
}

/**
 * Lays out the page like a phone, and gives a line for each text and picture that isn't seen as a whole. It begins with
 * the `testID` around it.
 */
export async function findUnreadable(): Promise<string[]> {
  const content = (await layOutPage()).filter((pair) => isText(pair) || isPicture(pair));
  return content.flatMap((pair) => {
    const fault = findFault(pair);
    const { element } = pair;
    const place = element.closest<HTMLElement>('[data-testid]')?.dataset.testid;
    return fault ? `${place}: "${element.textContent || 'A picture'}" ${fault}` : [];
  });
}
