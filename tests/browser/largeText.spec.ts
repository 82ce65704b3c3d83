import { createApp } from '@tests/harness/app';
import { openAs, openAsGuest, passGate } from '@tests/harness/signIn';

/** Enlarges the rendered text, like a phone's font-size setting. */
function enlargeTexts(scale: number): void {
  const texts = [...document.querySelectorAll<HTMLElement>('[dir=auto]')];
  const enlarge = (size: string) => `${Number.parseFloat(size) * scale}px`;
  // All sizes are read before the first is set, since nested text inherits them.
  const larger = texts.map((text) => {
    const { fontSize, lineHeight } = getComputedStyle(text);
    return { fontSize: enlarge(fontSize), lineHeight: enlarge(lineHeight) };
  });
  texts.forEach((text, index) => void Object.assign(text.style, larger[index]));
}

/** Finds the pairs of text elements in the visible page that overlap. */
function findOverlappingTexts(): string[] {
  const texts = [...document.querySelectorAll('[dir=auto]')]
    .filter((element) => element.checkVisibility({ opacityProperty: true }) && element.textContent)
    .filter(
      (element) => !element.parentElement?.closest('[dir=auto]') && !element.closest('[aria-hidden=true]'),
    )
    .map((element) => {
      const range = document.createRange();
      range.selectNodeContents(element);
      return { box: range.getBoundingClientRect(), text: element.textContent };
    });
  return texts.flatMap(({ box, text }, index) =>
    texts
      .slice(index + 1)
      .filter(({ box: other }) => {
        const width = Math.min(box.right, other.right) - Math.max(box.left, other.left);
        const height = Math.min(box.bottom, other.bottom) - Math.max(box.top, other.top);
        return width > 1 && height > 3;
      })
      .map((other) => `${text} / ${other.text}`),
  );
}

test('on a narrow phone with larger text, the labels on the ID tab do not overlap', async () => {
  const app = await createApp();
  await app.page.setViewportSize({ width: 320, height: 3000 });
  await app.open('/loyalty');
  await passGate(app);
  await app.page.getByText('House Call').waitFor();
  await app.page.evaluate(enlargeTexts, 1.3);
  expect(await app.page.evaluate(findOverlappingTexts)).toEqual([]);
});

/** Returns whether a text is completely visible: not beyond the screen's edges, and not cut off by its own box. */
function isFullyVisible(element: Element): boolean {
  const { left, right } = element.getBoundingClientRect();
  const isCut =
    element.scrollHeight > element.clientHeight + 1 || element.scrollWidth > element.clientWidth + 1;
  return left >= 0 && right <= innerWidth && !isCut;
}

test.each([
  ['/drawingsLaunched/402', 'How It Works'],
  ['/drawingsLaunched/402', 'Terms & Conditions'],
  ['/loyalty', '6,240'],
  ['/id/achievements', '+400'],
])('on a phone 360 points wide, with text twice as large, %s shows all of "%s"', async (path, text) => {
  const { page } = await openAs('june', path);
  await page.setViewportSize({ width: 360, height: 800 });
  const visibleText = page.getByText(text, { exact: true }).filter({ visible: true }).last();
  await visibleText.waitFor();
  await page.evaluate(enlargeTexts, 2);
  expect(await visibleText.evaluate(isFullyVisible)).toBe(true);
});

test('on a small phone with text twice as large, the buttons of the bag stay on the screen', async () => {
  const { page } = await openAsGuest('/shop/PDP/linden-tote-cobalt');
  await page.setViewportSize({ width: 360, height: 640 });
  await page.getByRole('button', { name: 'Add to Bag' }).last().click();
  const button = page.getByRole('button', { name: 'View My Bag (1)' });
  await button.waitFor();
  await page.evaluate(enlargeTexts, 2);
  const { height = 0, y = 0 } = (await button.boundingBox()) ?? {};
  expect(y + height).toBeLessThanOrEqual(640);

  await page.setViewportSize({ width: 320, height: 1000 });
  await button.click();
  const increaseButton = page.getByRole('button', { name: 'Increase Button' });
  await increaseButton.waitFor();
  await page.evaluate(enlargeTexts, 2);
  const { width = 0, x = 0 } = (await increaseButton.boundingBox()) ?? {};
  expect(x + width / 2).toBeLessThan(320);
});

test('on a small phone with text twice as large, the sheet that confirms a new region scrolls to "Cancel"', async () => {
  const { page } = await openAsGuest('/account/region');
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByText('Worldwide').last().click();
  await page.getByText('Japan').last().click();
  await page.getByRole('button', { name: 'Done' }).click();
  const cancel = page.getByRole('button', { name: 'Cancel' });
  await cancel.waitFor();
  await page.evaluate(enlargeTexts, 2);
  await cancel.scrollIntoViewIfNeeded();
  const { height = 0, y = 0 } = (await cancel.boundingBox()) ?? {};
  expect(y + height).toBeLessThanOrEqual(568);
});
