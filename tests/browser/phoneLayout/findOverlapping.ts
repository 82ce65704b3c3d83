/** Nothing scrolls in these. A link may contain whole lists. */
const CONTROL = '[role=button], [role=img]';

/** In pixels. Browsers round positions, and glyphs don't fill their lines. */
const TOLERANCE = 3;

const getOverlap = (from: number, to: number, otherFrom: number, otherTo: number) =>
  Math.min(to, otherTo) - Math.max(from, otherFrom);

function isOver(text: Element, other: Element): boolean {
  const [box, otherBox] = [text.getBoundingClientRect(), other.getBoundingClientRect()];
  const width = getOverlap(box.left, box.right, otherBox.left, otherBox.right);
  const height = getOverlap(box.top, box.bottom, otherBox.top, otherBox.bottom);
  return Math.min(width, height) > TOLERANCE;
}

/** Returns a line for each pair of overlapping text elements in a control. */
export const findOverlapping = (texts: readonly Element[]): string[] =>
  texts.flatMap((text, index) =>
    texts
      .slice(index + 1)
      .filter(
        (other) => text.closest(CONTROL)?.contains(other) && !text.contains(other) && isOver(text, other),
      )
      .map((other) => `"${other.textContent}" lies over "${text.textContent}"`),
  );
