import type { App } from '@tests/harness/app';
import { swipe } from '@tests/harness/gestures';
import { waitFor } from '@tests/harness/waitFor';

/** Waits until a text is visible on the screen, and not on a page above, below or beside it. */
export const waitForVisibleText = ({ page }: App, text: string) =>
  page.waitForFunction(
    (expected) =>
      [...document.querySelectorAll('div')].some((element) => {
        // The last two words of a text are joined by a non-breaking space.
        if (element.childElementCount || element.textContent?.replaceAll('\u00a0', ' ') !== expected)
          return false;
        const { x, y } = element.getBoundingClientRect();
        return x >= 0 && x < innerWidth && y >= 0 && y < innerHeight;
      }),
    text,
  );

/** Scrolls down until there is a button with this name, and scrolls it into view. */
export async function scrollToButton({ page, waitForIdle }: App, name: string) {
  const button = page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();
  // Swipes at the edge, where there are no buttons or carousels.
  const x = (page.viewportSize()?.width ?? 0) - 5;
  await waitFor(
    async () => expect({ [name]: await button.isVisible() }).toEqual({ [name]: true }),
    async () => {
      await swipe(page, { x, y: 650 }, { x, y: 250 });
      // Otherwise parts that load late would be missed.
      await waitForIdle();
    },
  );
  await button.scrollIntoViewIfNeeded();
  return button;
}
