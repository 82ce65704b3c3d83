import { drag, type Point } from '@tests/harness/gestures';
import { openAs, openAsGuest } from '@tests/harness/signIn';
import type { Locator } from 'playwright-core';

test('a control looks pressed immediately, and its parent tile does not', async () => {
  const { page } = await openAsGuest('/shop/pindex/mens-sneakers');
  const tile = page.getByLabel('Field High - Ecru').first();
  const heart = tile.getByRole('button', { name: 'Favorite Button' });
  await heart.waitFor();

  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints });
  const getOpacities = () =>
    Promise.all(
      [tile, heart].map((control) => control.evaluate((element) => getComputedStyle(element).opacity)),
    );

  // Pressing a button on a tile must not press the tile.
  const { x = 0, y = 0 } = (await heart.boundingBox()) ?? {};
  await touch('touchStart', { x: x + 6, y: y + 6 });
  expect(await getOpacities()).toEqual(['1', '0.7']);
  await touch('touchEnd');
  await tile.getByRole('button', { name: 'Favorite Button', pressed: true }).waitFor();
});

test('a mouse that moves a little during a click still presses', async () => {
  const { page } = await openAsGuest('/shop/pindex/mens-sneakers');
  const title = page.getByLabel('Field High - Ecru').first().getByText('Field High');
  await title.waitFor();
  const { x = 0, y = 0 } = (await title.boundingBox()) ?? {};
  await drag(page, { x: x + 5, y: y + 5 }, { x: x + 30, y: y + 7 });
  await page.getByRole('button', { name: 'Select a Size' }).waitFor();
});

/** Waits until a control has the keyboard's focus. */
const waitForFocus = (control: Locator) => control.and(control.page().locator(':focus')).waitFor();

test('the keyboard turns the pages of the shop, and reaches only the visible one', async () => {
  const { page } = await openAsGuest('/shop');
  await page.getByRole('tab', { name: 'Men', exact: true }).press('Space');
  await page.getByRole('tab', { name: 'Men', exact: true, selected: true }).waitFor();
  // The last entry of this page is followed by the first of the next one.
  await page.getByRole('button', { name: 'Chat With Us' }).press('Tab');
  await waitForFocus(page.getByRole('tablist').last().getByRole('tab').first());
});

test('Space presses a switch, and Enter a link in the middle of a text', async () => {
  const { page } = await openAs('june', '/account/personal-details');
  const wasOn = await page.getByRole('switch').isChecked();
  await page.getByRole('switch').press('Space');
  await page.getByRole('switch', { checked: !wasOn }).waitFor();
  await page.getByRole('link', { name: 'contact us' }).press('Enter');
  await page.getByRole('heading', { name: 'Contact Us' }).waitFor();
});

test("the keyboard's focus stays on a control that is busy or covered for a moment", async () => {
  const { page } = await openAsGuest('/shop/pindex/mens-sneakers');
  const tile = page.getByRole('link', { name: 'Field High - Ecru' }).first();
  await tile.waitFor();
  // The closed menu between them must be skipped.
  await page.getByRole('button', { name: 'Search Button' }).press('Tab');
  const filter = page.getByRole('button', { name: 'Filter & Sort' });
  await waitForFocus(filter);
  await page.keyboard.press('Tab');
  await waitForFocus(tile);
  await page.keyboard.press('Enter');
  // Only the visible image of the gallery can have the focus.
  const arrow = page.getByRole('button', { name: 'Navigate Left Button' });
  await arrow.waitFor();
  await page.getByRole('button', { name: 'Product Image' }).press('Tab');
  await waitForFocus(arrow);
  await page.getByRole('button', { name: 'Go Back Button' }).press('Enter');
  await waitForFocus(tile);
  await tile.getByRole('button', { name: 'Favorite Button' }).press('Enter');
  await waitForFocus(tile.getByRole('button', { name: 'Favorite Button', pressed: true, disabled: false }));

  await filter.press('Enter');
  await page.getByRole('button', { name: 'Hide Sold Out Products', pressed: false }).press('Space');
  await page.getByRole('button', { name: 'Hide Sold Out Products', pressed: true }).waitFor();
  await page.keyboard.press('Escape');
  await waitForFocus(filter);
});

test('a sheet that is fading out does not block presses on the screen below', async () => {
  const { page } = await openAsGuest('/shop/PDP/wadden-runner-pine');
  const opener = page.getByRole('button', { name: 'Select a Size' }).first();
  const sheet = page.getByRole('dialog', { name: 'Wadden Runner - Pine' });
  await opener.click();
  await sheet.waitFor();
  await page.addStyleTag({ content: '* { animation-duration: 60s !important }' });
  for (const press of [() => opener.click(), () => opener.press('Enter')]) {
    await page.keyboard.press('Escape');
    await sheet.waitFor({ state: 'hidden' });
    await press();
    await sheet.waitFor();
  }
});
