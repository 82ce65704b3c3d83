import { createApp } from '@tests/harness/app';
import { enterAsGuest } from '@tests/harness/signIn';

test('in a wide window the app keeps a phone’s width, in the middle', async () => {
  const app = await createApp();
  const { errors, page } = app;
  await page.setViewportSize({ width: 1280, height: 800 });
  const press = (name: string) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
  const column = { x: 425, width: 430 };

  await app.open('/shop/pindex/mens-sneakers');
  await press('Worldwide');
  // The list of regions is positioned at its button.
  expect((await page.getByText('Switch Regions').boundingBox())?.x).toBeGreaterThan(500);
  await page.getByTestId('popover-backdrop').click({ position: { x: 10, y: 700 } });
  await press('Continue As Guest');

  await page.getByLabel('Field High - Ecru').first().click();
  // The image leaves enough space for the name and the price.
  const name = page.getByRole('heading', { name: 'Field High' }).last();
  expect((await name.boundingBox())?.y).toBeLessThan(700);
  await page.getByText('Size Guide').click();
  await page.frameLocator('iframe').getByText('Foot length').waitFor();
  // Focus in the sheet must not scroll the app.
  expect(await page.evaluate(() => document.body.scrollTop)).toBe(0);
  await press('Close Button');
  await press('Select a Size');
  expect(await page.getByRole('dialog').boundingBox()).toMatchObject(column);
  await press('9');
  await press('Add to Bag');
  await page.getByText('View My Bag (1)').waitFor();
  await press('View My Bag (1)');
  await press('Checkout');
  expect(await page.locator('iframe[title=Checkout]').boundingBox()).toMatchObject(column);

  await page.setViewportSize({ width: 390, height: 800 });
  expect(await page.locator('iframe[title=Checkout]').boundingBox()).toMatchObject({ x: 0, width: 390 });
  expect(errors).toEqual([]);
});

test('tabs show their whole names when the keyboard makes the window wider than high', async () => {
  const { open, page } = await createApp();
  await page.setViewportSize({ width: 360, height: 350 });
  await open('/shop');
  await page.getByRole('button', { name: 'Continue As Guest' }).click();
  const name = page.getByRole('tab', { name: 'DRAWINGS' }).getByText('DRAWINGS');
  expect(await name.evaluate((text) => text.scrollWidth <= text.clientWidth)).toBe(true);
});

test('beside another app, the system’s buttons at the side cover no control', async () => {
  const side = 48;
  const app = await createApp({ bars: { bottom: 0, right: side, top: 24 } });
  const { page } = app;
  await page.setViewportSize({ width: 430, height: 390 });
  await app.open('/shop/pindex/mens-sneakers');
  await enterAsGuest(app);
  const findCovered = () =>
    page.evaluate((edge) => {
      // Horizontal rows continue beyond the edge.
      const isInRow = (element: Element | null): boolean =>
        element !== null &&
        (isInRow(element.parentElement) ||
          (element.scrollWidth > element.clientWidth &&
            /auto|scroll/.test(getComputedStyle(element).overflowX)));
      return (
        [...document.querySelectorAll('button, [role=button], [role=link]')]
          .filter((control) => control.checkVisibility({ visibilityProperty: true }) && !isInRow(control))
          .map((control) => ({ box: control.getBoundingClientRect(), name: control.ariaLabel }))
          // A control as wide as the window closes a sheet, and images may extend beyond its edge.
          .filter(({ box: { left, right, width } }) => left < edge && right > edge + 1 && width < edge)
          .map(({ name }) => name)
      );
    }, 430 - side);
  const press = (name: string) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();

  await page.getByLabel('Field High - Ecru').first().waitFor();
  expect(await findCovered()).toEqual([]);
  await press('Filter & Sort');
  await page.getByText('Price, low to high').waitFor();
  expect(await findCovered()).toEqual([]);
  await page.goBack();
  await page.getByLabel('Field High - Ecru').first().click();
  await page.getByRole('heading', { name: 'Field High' }).last().waitFor();
  expect(await findCovered()).toEqual([]);
  await press('Select a Size');
  await page.getByRole('dialog').waitFor();
  expect(await findCovered()).toEqual([]);
});
