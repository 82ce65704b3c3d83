import { componentPage } from '@tests/harness/componentPage';
import { compareWithPhone } from '../phoneLayout/compareWithPhone';

const open = componentPage('feed/Images.tsx');

/** Runs in the page. Lists the elements that are larger than their box, or invisible. */
function findOverflowing(): (string | null)[] {
  const fits = (element: Element): boolean => {
    const { left, right } = element.getBoundingClientRect();
    for (let box = element.parentElement; box; box = box.parentElement) {
      const { paddingLeft, paddingRight } = getComputedStyle(box);
      const boxRect = box.getBoundingClientRect();
      if (left < boxRect.left + Number.parseFloat(paddingLeft) - 0.1) return false;
      if (right > boxRect.right - Number.parseFloat(paddingRight) + 0.1) return false;
    }
    return right > left;
  };
  return Array.from(
    document.querySelectorAll(
      '[aria-label] :is([aria-label], img[alt]:not([alt=""])):not(button), [aria-label] [dir=auto]:not(:empty)',
    ),
  )
    .filter((element) => !fits(element))
    .map((element) => element.ariaLabel ?? element.getAttribute('alt') ?? element.textContent);
}

const WITH_RATIO = ['Picture', 'Picture with words', 'Film', 'Item 1', 'Item 2', 'Item 3'];
const rows = [
  ['Item 1', 'Item 2'],
  ['Left', 'Right'],
] as const;

// Phones often have a window width that is not a whole number of points.
test.each([360, 392.73, 412])(
  'images and videos stay in their boxes in a window of %d points',
  async (width) => {
    const page = await open();
    await page.setViewportSize({ width: Math.ceil(width), height: 844 });
    await page.goto(`${page.url()}?width=${width}`);
    const getBox = async (container: string, name: string) => {
      const box = page.getByLabel(container, { exact: true });
      const element = box.getByLabel(name, { exact: true }).or(box.getByAltText(name, { exact: true }));
      return (await element.boundingBox()) ?? { height: 0, width: 0, x: 0, y: 0 };
    };
    await page.getByLabel('Crowded').waitFor();
    expect(await page.evaluate(findOverflowing)).toEqual([]);
    expect(await compareWithPhone(page)).toEqual([]);

    for (const container of ['Post', 'Container', 'Container in a post']) {
      const boxes = await Promise.all(WITH_RATIO.map((name) => getBox(container, name)));
      for (const box of boxes) expect(box.width / box.height).toBeCloseTo(1.5, 1);
      for (const [first, second] of rows) {
        const [left, right] = [await getBox(container, first), await getBox(container, second)];
        expect(left.y).toBe(right.y);
        expect(Math.abs(left.width - right.width)).toBeLessThan(1.1);
      }
      expect(await getBox(container, 'Left')).toMatchObject({ height: 200 });
    }
    const { width: imageWidth } = await getBox('Post', 'Picture');
    expect(imageWidth).toBeCloseTo(width - 32, 1);
    const { height } = await getBox('Many words', 'Crowded');
    expect(height).toBeGreaterThan(width / 3);
  },
);
