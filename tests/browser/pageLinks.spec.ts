import { page, part } from '@services/app-builder/part';
import { publishScreen } from '@services/testing/publishScreen';
import { type App, createApp } from '@tests/harness/app';

const text = (words: string) => part('SerializableText', { text: words });

const publish = (app: App, id: string, content: object) =>
  app.order({
    service: 'engagement',
    match: '"tags":"discover"',
    status: 200,
    body: { tags: [], posts: [{ id, published: 0, message: JSON.stringify({ id, content }) }] },
  });

async function openForYou({ open, page: screen }: App) {
  await open('/');
  await screen.getByRole('button', { name: 'Continue As Guest' }).click();
  await screen.getByRole('tab', { name: 'For You', exact: true }).tap();
}

test('a page comes with its parts, scrolls to its own places, and leads on into the app', async () => {
  const app = await createApp();
  const scripts: Promise<string>[] = [];
  app.page.on('response', (response) => {
    if (response.request().resourceType() === 'script') scripts.push(response.text());
  });
  /** The names of parts are left as they are. */
  const hasParts = async () => (await Promise.all(scripts)).some((script) => script.includes('RoutingZone'));

  await publish(app, 'letter', { private_type: 'Text', text: 'No page yet' });
  await openForYou(app);
  await app.page.getByText('No page yet').waitFor();
  await expect(hasParts()).resolves.toBe(false);

  await app.reset();
  const long = part('SerializableView', { style: { height: 1500 } });
  const contents = part('AnchorTrigger', { anchorHref: 'care' }, text('How to care for it'));
  const care = part('SerializableView', { nativeID: 'care' }, text('Wash it cold'));
  const link = part('LinkTrigger', { href: '/shop' }, text('To the shop'));
  const view = { nativeID: 'guide', style: { height: 400 } };
  const guide = part('SerializableScrollView', view, contents, long, care, link, long);
  await publishScreen(app, 'guide', page(guide));
  await publish(app, 'guide', { private_type: 'CreateContent', options: { appId: '7', screenId: 'guide' } });
  await openForYou(app);
  await app.page.getByText('How to care for it').click();
  await expect(hasParts()).resolves.toBe(true);
  await app.page.waitForFunction(() => {
    const getTop = (id: string) => document.getElementById(id)?.getBoundingClientRect().top;
    return getTop('care') === getTop('guide');
  });
  await app.page.getByRole('link', { name: 'To the shop' }).click();
  await app.page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
});
