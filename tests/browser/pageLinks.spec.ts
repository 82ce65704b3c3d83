import { page, part } from '@services/app-builder/part';
import { publishScreen } from '@services/testing/publishScreen';
import { createApp } from '@tests/harness/app';
import { openForYou, publishPage, publishPost } from '@tests/harness/publishedPage';

const text = (words: string) => part('SerializableText', { text: words });

test('a page comes with its parts, scrolls to its own places, and leads on into the app', async () => {
  const app = await createApp();
  const scripts: string[] = [];
  app.page.on('requestfinished', (request) => {
    if (request.resourceType() === 'script') scripts.push(request.url());
  });
  /** The names of parts are left as they are. */
  const hasParts = async () => {
    const texts = await Promise.all(scripts.map(async (url) => (await fetch(url)).text()));
    return texts.some((script) => script.includes('RoutingZone'));
  };

  await publishPost(app, 'letter', { private_type: 'Text', text: 'No page yet' });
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
  await publishPage(app, 'guide');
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

test('of a page that is on show twice, that one scrolls whose link is pressed', async () => {
  const app = await createApp();
  const long = part('SerializableView', { style: { height: 900 } });
  const contents = part('AnchorTrigger', { anchorHref: 'end' }, text('To the end'));
  const end = part('SerializableView', { nativeID: 'end' }, text('The end'));
  const list = part('SerializableScrollView', { style: { height: 300 } }, contents, long, end, long);
  await publishScreen(app, 'list', page(list));
  const side = { items: [{ private_type: 'CreateContent', options: { appId: '7', screenId: 'list' } }] };
  await publishPost(app, 'twice', { private_type: 'FlexView', contents: { left: side, right: side } });
  await openForYou(app);
  await app.page.getByText('To the end').nth(1).waitFor();
  await app.page.getByText('To the end').first().tap();
  await app.page.waitForFunction(() => {
    const ends = document.querySelectorAll('#end');
    const getTop = (place: number) => ends[place]?.getBoundingClientRect().top ?? 0;
    return getTop(0) < 300 && getTop(1) > 900;
  });
});
