import { component, createPage } from '@services/app-builder/component';
import { publishScreen } from '@services/testing/publishScreen';
import { createApp } from '@tests/harness/app';
import { pageContent, publishPosts } from '@tests/harness/publishedPage';
import { enterAsGuest } from '@tests/harness/signIn';

const text = (value: string) => component('SerializableText', { text: value });

test('a page that is published while the app runs is rendered when it is next opened, without unknown components', async () => {
  const app = await createApp();
  await publishPosts(app, { withdrawn: pageContent('withdrawn'), spring: pageContent('spring') });
  await app.open('/shop');
  await enterAsGuest(app);
  const shelf = component('PortalOutlet', { name: 'new-arrivals-carousel-portal' });
  await publishScreen(
    app,
    'spring',
    createPage(text('Spring is here'), component('Fireworks', {}, text('Bang')), shelf),
  );
  await app.page.getByRole('tab', { name: 'HOME', exact: true }).click();
  await app.page.getByRole('tab', { name: 'For You', exact: true }).tap();
  await app.page.getByText('Spring is here').waitFor();
  // A widget of the app itself, with products from the shop.
  await app.page.getByText('SHOP NEW ARRIVALS').waitFor();
  // Images far outside of the screen load only when the row is scrolled to them.
  const last = app.page.getByRole('img', { name: /^Foley Trucker Jacket/ });
  await last.scrollIntoViewIfNeeded();
  await last.locator('img').first().waitFor();
  await expect(app.page.getByText('Bang').count()).resolves.toBe(0);
  expect(app.errors).toContain(
    'An error has occurred The following error has occured Request failed with status code 404',
  );

  await publishScreen(app, 'spring', createPage(text('So is summer')));
  await app.page.reload();
  await enterAsGuest(app);
  await app.page.getByText('So is summer').waitFor();
  await expect(app.page.getByText('Spring is here').count()).resolves.toBe(0);
});
