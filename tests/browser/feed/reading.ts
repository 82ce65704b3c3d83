import type { App } from '@tests/harness/app';
import { swipe } from '@tests/harness/fingers';

/** Until a text stands on the screen itself, and not on a page above, below or beside it. */
export const waitToSee = ({ page }: App, words: string) =>
  page.waitForFunction(
    (wanted) =>
      [...document.querySelectorAll('div')].some((element) => {
        const { x, y } = element.getBoundingClientRect();
        const isInSight = x >= 0 && x < innerWidth && y >= 0 && y < innerHeight;
        // The last words of a text hold together.
        const text = element.textContent?.replaceAll('\u00a0', ' ');
        return isInSight && !element.childElementCount && text === wanted;
      }),
    words,
  );

/** As a notification or another app does while this one runs. */
export const followLink = ({ page }: App, path: string) =>
  page.evaluate((detail) => void dispatchEvent(new CustomEvent('corla-link', { detail })), `corla://${path}`);

/** Reads on until there is a button of that name, which is then in sight. */
export async function readTo({ page }: App, name: string) {
  const button = page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();
  while (!(await button.isVisible())) {
    // Beside whatever can be pressed or turned.
    await swipe(page, { x: 385, y: 650 }, { x: 385, y: 250 });
    await page.waitForTimeout(300);
  }
  await button.scrollIntoViewIfNeeded();
  return button;
}
