import { openAs } from '@tests/harness/signIn';

test("a web page of the retailer loads its fonts, and has the app's header instead of its own", async () => {
  const { page } = await openAs('june', '/account/help');
  await page.getByRole('button', { name: 'FAQ', exact: true }).click();
  const site = page.frameLocator('iframe');
  await site.getByText('When will my order arrive?').waitFor();
  expect(await site.getByText('corla', { exact: true }).isVisible()).toBe(false);
  const fonts = await site
    .locator('body')
    .evaluate(async () =>
      [...(await document.fonts.ready)]
        .filter(({ status }) => status === 'loaded')
        .map(({ family }) => family),
    );
  expect(fonts).toEqual(expect.arrayContaining(['Figtree', 'Gelasio']));
});
