type Fiber = {
  memoizedProps: {
    adjustsFontSizeToFit?: boolean;
    allowFontScaling?: boolean;
    maxFontSizeMultiplier?: number;
  } | null;
  return: Fiber | null;
};

/** How much the phone's setting may enlarge a text, by the nearest component that says so. */
function findLargestScale(text: Element): number {
  const key = Object.keys(text).find((name) => name.startsWith('__reactFiber$'));
  for (let fiber: Fiber | null = key && Reflect.get(text, key); fiber; fiber = fiber.return) {
    const { adjustsFontSizeToFit, allowFontScaling, maxFontSizeMultiplier } = fiber.memoizedProps ?? {};
    // A phone shrinks some texts again until they fit.
    if (adjustsFontSizeToFit || allowFontScaling === false) return 1;
    if (maxFontSizeMultiplier) return maxFontSizeMultiplier;
  }
  return Number.POSITIVE_INFINITY;
}

/**
 * Enlarges the texts that are rendered, like the setting of a phone. Those that were enlarged before stay as they are.
 */
export function enlargeTexts(scale: number): void {
  const all = [...document.querySelectorAll<HTMLElement>('[dir=auto], [dir=auto] *, input, textarea')];
  const texts = all.filter(({ dataset }) => !dataset.enlarged);
  // All sizes are read before the first is set, since texts inherit them.
  const larger = texts.map((text) => {
    const { fontSize, letterSpacing, lineHeight } = getComputedStyle(text);
    const largest = findLargestScale(text);
    const enlarge = (size: string, by = Math.min(scale, largest)) => `${Number.parseFloat(size) * by}px`;
    return {
      fontSize: enlarge(fontSize),
      // A phone keeps to the limit of a text's size, but not between its letters.
      letterSpacing: enlarge(letterSpacing, largest === 1 ? 1 : scale),
      lineHeight: enlarge(lineHeight),
    };
  });
  texts.forEach((text, index) => {
    text.dataset.enlarged = 'true';
    Object.assign(text.style, larger[index]);
  });
}
