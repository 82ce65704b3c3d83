import { componentPage } from '@tests/harness/componentPage';
import { compareWithPhone } from '../phoneLayout/compareWithPhone';

const open = componentPage('feed/Images.tsx');

/** Runs in the page. Lists the elements that are larger than their box, or invisible. */
function findMisfits(): (string | null)[] {
  const fits = (element: Element): boolean => {
    const { left, right } = element.getBoundingClientRect();
    for (let box = element.parentElement; box; box = box.parentElement) {
      const { paddingLeft, paddingRight } = getComputedStyle(box);
      const room = box.getBoundingClientRect();
      if (left < room.left + Number.parseFloat(paddingLeft) - 0.1) return false;
      if (right > room.right - Number.parseFloat(paddingRight) + 0.1) return false;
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

const shaped = ['Picture', 'Picture with words', 'Film', 'Item 1', 'Item 2', 'Item 3'];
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
    const getBox = async (place: string, name: string) => {
      const box = page.getByLabel(place, { exact: true });
      const element = box.getByLabel(name, { exact: true }).or(box.getByAltText(name, { exact: true }));
      return (await element.boundingBox()) ?? { height: 0, width: 0, x: 0, y: 0 };
    };
    await page.getByLabel('Crowded').waitFor();
    expect(await page.evaluate(findMisfits)).toEqual([]);
    expect(await compareWithPhone(page)).toEqual([]);

    for (const place of ['Post', 'Container', 'Container in a post']) {
      const boxes = await Promise.all(shaped.map((name) => getBox(place, name)));
      for (const box of boxes) expect(box.width / box.height).toBeCloseTo(1.5, 1);
      for (const [first, second] of rows) {
        const [left, right] = [await getBox(place, first), await getBox(place, second)];
        expect(left.y).toBe(right.y);
        expect(Math.abs(left.width - right.width)).toBeLessThan(1.1);
      }
      expect(await getBox(place, 'Left')).toMatchObject({ height: 200 });
    }
    const { width: whole } = await getBox('Post', 'Picture');
    expect(whole).toBeCloseTo(width - 32, 1);
    const { height } = await getBox('Many words', 'Crowded');
    expect(height).toBeGreaterThan(width / 3);
  },
);
