import { Edge, MeasureMode, type Node, Overflow } from 'yoga-layout/load';
import type { Pair } from './buildPhoneTree';
import { layOutPage } from './layOutPage';
import { getLongestWord, measureText } from './measureText';

/** Browsers round to whole points. */
const TOLERANCE = 1.5;
/** How far the cross of a banner stands out from its corner. */
const OVERHANG = 5 + TOLERANCE;

const isText = ({ component, element }: Pair) => component.name === 'Text' && element.textContent !== '';
const isPicture = ({ element }: Pair) => element.matches(':has(> img, > svg, > video, > iframe)');

/** The size between the paddings and borders. */
function getInside(node: Node): { height: number; width: number } {
  const { height, width } = node.getComputedLayout();
  const getEdges = (...edges: Edge[]) =>
    edges.reduce((sum, edge) => sum + node.getComputedPadding(edge) + node.getComputedBorder(edge), 0);
  return { height: height - getEdges(Edge.Top, Edge.Bottom), width: width - getEdges(Edge.Left, Edge.Right) };
}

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
  const { element, node } = pair;
  const { height, width } = getInside(node);
  if (width < 1 || height < 1) return 'has no room';
  if (isText(pair)) {
    if (width + TOLERANCE < getLongestWord(element)) return 'breaks within a word';
    const needed = measureText(element)(width, MeasureMode.AtMost, Number.NaN, MeasureMode.Undefined);
    if (height + TOLERANCE < needed.height) return 'is cut';
  }
  return sticksOut(node) ? 'lies outside of its box' : undefined;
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
