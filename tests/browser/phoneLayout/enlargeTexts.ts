type Fiber = {
  memoizedProps: {
    adjustsFontSizeToFit?: boolean;
    allowFontScaling?: boolean;
    maxFontSizeMultiplier?: number;
  } | null;
  return: Fiber | null;
};

/** Returns how much the phone's setting may enlarge a text, as limited by the nearest component. */
function findLargestScale(text: Element): number {
  const key = Object.keys(text).find((name) => name.startsWith('__reactFiber$'));
  for (let fiber: Fiber | null = key && Reflect.get(text, key); fiber; fiber = fiber.return) {
    const { adjustsFontSizeToFit, allowFontScaling, maxFontSizeMultiplier } = fiber.memoizedProps ?? {};
    // A phone shrinks some text again until it fits.
    if (adjustsFontSizeToFit || allowFontScaling === false) return 1;
    if (maxFontSizeMultiplier) return maxFontSizeMultiplier;
  }
  return Number.POSITIVE_INFINITY;
}

/** Enlarges the rendered text, like a phone's font-size setting. Text that was enlarged before stays unchanged. */
export function enlargeTexts(scale: number): void {
  const all = [...document.querySelectorAll<HTMLElement>('[dir=auto], [dir=auto] *, input, textarea')];
  const texts = all.filter(({ dataset }) => !dataset.enlarged);
  // All sizes are read before the first is set, since nested text inherits them.
  const larger = texts.map((text) => {
    const { fontSize, letterSpacing, lineHeight } = getComputedStyle(text);
    const largest = findLargestScale(text);
    const enlarge = (size: string, factor = Math.min(scale, largest)) =>
      `${Number.parseFloat(size) * factor}px`;
    return {
      fontSize: enlarge(fontSize),
      // On phones, the limit applies to the size of a text, but not to its letter spacing.
      letterSpacing: enlarge(letterSpacing, largest === 1 ? 1 : scale),
      lineHeight: enlarge(lineHeight),
    };
  });
  texts.forEach((text, index) => {
    text.dataset.enlarged = 'true';
    Object.assign(text.style, larger[index]);
  });
}
