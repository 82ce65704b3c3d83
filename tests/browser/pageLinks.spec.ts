import { component, createPage } from '@services/app-builder/component';
import { publishScreen } from '@services/testing/publishScreen';
import { createApp } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import { openForYou, pageContent, publishPost, publishPostWithPage } from '@tests/harness/publishedPage';

const text = (value: string) => component('SerializableText', { text: value });

test('a page loads its components, scrolls to its own anchors, and opens screens of the app', async () => {
  const app = await createApp();
  const scripts: string[] = [];
  app.page.on('requestfinished', (request) => {
    if (request.resourceType() === 'script') scripts.push(request.url());
  });
  /** Whether a loaded script contains the components of pages. The build preserves their names. */
  const hasPageComponents = async () => {
    const texts = await Promise.all(scripts.map(async (url) => (await fetch(url)).text()));
    return texts.some((script) => script.includes('RoutingZone'));
  };

  await publishPost(app, 'letter', { private_type: 'Text', text: 'No page yet' });
  await openForYou(app);
  await app.page.getByText('No page yet').waitFor();
  await expect(hasPageComponents()).resolves.toBe(false);

  await app.reset();
  const spacer = component('SerializableView', { style: { height: 1500 } });
  const contents = component('AnchorTrigger', { anchorHref: 'care' }, text('How to care for it'));
  const care = component('SerializableView', { nativeID: 'care' }, text('Wash it cold'));
  const link = component('LinkTrigger', { href: '/shop' }, text('To the shop'));
  const view = { nativeID: 'guide', style: { height: 400 } };
  const guide = component('SerializableScrollView', view, contents, spacer, care, link, spacer);
  await publishScreen(app, 'guide', createPage(guide));
  await publishPostWithPage(app, 'guide');
  await openForYou(app);
  await app.page.getByText('How to care for it').click();
  await expect(hasPageComponents()).resolves.toBe(true);
  await app.page.waitForFunction(() => {
    const getTop = (id: string) => document.getElementById(id)?.getBoundingClientRect().top;
    return getTop('care') === getTop('guide');
  });
  await app.page.getByRole('link', { name: 'To the shop' }).click();
  await app.page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
});

test('a link scrolls to its anchor past a long list whose rows load on the way', async () => {
  const app = await createApp();
  const { page } = app;
  const contents = component('AnchorTrigger', { anchorHref: 'end' }, text('To the end'));
  const end = component('SerializableView', { nativeID: 'end', style: { height: 1500 } }, text('The end'));
  const data = Array.from({ length: 80 }, (_, index) => index);
  const row = component('SerializableView', { style: { height: 300 } }, text('A row'));
  await publishScreen(
    app,
    'rows',
    createPage(contents, component('SerializableRepeater', { data, type: 'list' }, row), end),
  );
  await publishPostWithPage(app, 'rows');
  await openForYou(app);
  await page.getByText('A row').nth(79).waitFor({ state: 'attached' });
  await page.getByText('To the end').tap();
  await page.waitForFunction(() => {
    const top = document.getElementById('end')?.getBoundingClientRect().top ?? -1;
    return top >= 0 && top < 200;
  });
});

test('if a page is visible twice, the one with the pressed link scrolls', async () => {
  const app = await createApp();
  const spacer = component('SerializableView', { style: { height: 900 } });
  const contents = component('AnchorTrigger', { anchorHref: 'end' }, text('To the end'));
  const end = component('SerializableView', { nativeID: 'end' }, text('The end'));
  const list = component('SerializableScrollView', { style: { height: 300 } }, contents, spacer, end, spacer);
  await publishScreen(app, 'list', createPage(list));
  const side = { items: [pageContent('list')] };
  await publishPost(app, 'twice', { private_type: 'FlexView', contents: { left: side, right: side } });
  await openForYou(app);
  await app.page.getByText('To the end').nth(1).waitFor();
  await app.page.getByText('To the end').first().tap();
  await app.page.waitForFunction(() => {
    const ends = document.querySelectorAll('#end');
    const getTop = (index: number) => ends[index]?.getBoundingClientRect().top ?? 0;
    return getTop(0) < 300 && getTop(1) > 900;
  });
});

test('a link to an anchor scrolls the feed if it is in a post, and the story if it is in a story', async () => {
  const app = await createApp();
  const { page } = app;
  const spacer = component('SerializableView', { style: { height: 1500 } });
  const contents = component('AnchorTrigger', { anchorHref: 'end' }, text('To the end'));
  const end = component('SerializableView', { nativeID: 'end' }, text('The end'));
  await publishScreen(
    app,
    'long',
    createPage(component('SerializableScrollView', {}, contents, spacer, end, spacer)),
  );
  await publishPostWithPage(app, 'long');
  const content = { private_type: 'story', story: { private_blocks: [pageContent('long')] } };
  const body = { id: 'long', published: 0, message: JSON.stringify({ id: 'long', content }) };
  await app.intercept({ service: 'engagement', match: 'fetchPost/long', status: 200, body });
  await openForYou(app);
  const follow = async () => {
    await page.getByText('To the end').last().tap();
    await page.waitForFunction(() => {
      const top = [...document.querySelectorAll('#end')].at(-1)?.getBoundingClientRect().top ?? 0;
      return top >= 0 && top < 200;
    });
  };
  await follow();
  await followLink(app, 'discover/long');
  await page.getByText('To the end').nth(1).waitFor();
  await follow();
});
