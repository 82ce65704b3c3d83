import { type App, createApp } from '@tests/harness/app';
import { openForYou, openPublishedPage, pageContent, publishPosts } from '@tests/harness/publishedPage';
import { waitFor } from '@tests/harness/waitFor';

const otherPosts = Object.fromEntries(
  Array.from({ length: 15 }, (_, index) => [
    `other-${index}`,
    { private_type: 'Text', containerStyle: { height: 800 }, text: `Post ${index}` },
  ]),
);

/** Returns the requests of a page to one of its endpoints, oldest first. */
const getRequests = async (app: App, path: string) =>
  (await app.getReceivedRequests()).filter(({ url }) => new URL(url).pathname === path);

test('a store finder whose endpoint failed tries again, and loads the pressed city', async () => {
  const app = await openPublishedPage('store-finder', (opened) =>
    opened.intercept({ service: 'app-builder', match: '/stores', status: 500, times: 1 }),
  );
  const { page } = app;
  const choose = (city: string) => page.getByRole('button', { name: city, exact: true }).tap();
  // Delays the response until the page shows that it is waiting.
  await page.route(
    '**/stores?*',
    async (route) => {
      await page.getByText('Looking for stores…').waitFor();
      await route.continue();
    },
    { times: 1 },
  );
  await choose('Try again');
  await page.getByText('Canal Yard', { exact: true }).waitFor();
  await choose('London');
  await page.getByText('Canal Yard', { exact: true }).waitFor({ state: 'detached' });
  await page.getByText('West Terrace', { exact: true }).waitFor();
  // Recent responses are cached.
  await choose('All');
  await page.getByText('Canal Yard', { exact: true }).waitFor();
  const requests = await getRequests(app, '/stores');
  expect(requests.map(({ url }) => new URL(url).search)).toEqual([
    '?city=&try=',
    '?city=&try=1',
    '?city=London&try=1',
  ]);
});

test('a form is checked, sent, fails, and can be sent again', async () => {
  const app = await openPublishedPage('feedback', (opened) =>
    opened.intercept({ service: 'app-builder', match: 'email=', status: 503, times: 1 }),
  );
  const { page } = app;
  const send = () => page.getByRole('button', { name: 'Send', exact: true }).tap();
  const email = page.getByRole('textbox', { name: 'Your e-mail address' });
  await send();
  await page.getByText('Where can we write to you?').waitFor();
  await page.getByText('Tell us in a few words.').waitFor();
  await email.fill('june@corla');
  await page.getByRole('textbox', { name: 'What happened?' }).fill('The lift (left) is 1 & only');
  await page.getByText('Tell us in a few words.').waitFor({ state: 'detached' });
  await send();
  await page.getByText('Where can we write to you?').waitFor();
  await expect(getRequests(app, '/feedback')).resolves.toEqual([]);

  await email.fill('june@corla.test');
  await page.getByRole('radio', { name: 'This app' }).tap();
  await send();
  await page.getByText('That did not go through.').waitFor();
  await expect(email.inputValue()).resolves.toBe('june@corla.test');
  await send();
  await page.getByText(/Your letter is number F-\d+\./).waitFor();
  await expect(email.count()).resolves.toBe(0);
  const letter = 'email=june%40corla.test&message=The%20lift%20%28left%29%20is%201%20%26%20only&topic=app';
  expect((await getRequests(app, '/feedback')).map(({ body }) => body)).toEqual([letter, letter]);
});

test('typed text and answers in a post are kept while other posts are visible', async () => {
  const app = await createApp();
  const { page } = app;
  await publishPosts(app, { letter: pageContent('feedback'), ...otherPosts });
  await openForYou(app);
  /** Scrolls a screen at a time, since rows are rendered only near the visible part. */
  const scroll = async (distance: number, until: string) => {
    const text = page.getByText(until, { exact: true });
    await page.mouse.move(200, 500);
    await waitFor(
      async () => expect({ [until]: await text.isVisible() }).toEqual({ [until]: true }),
      async () => {
        await page.mouse.wheel(0, distance);
        await page.waitForTimeout(100);
      },
    );
  };
  const scrollAwayAndBack = async () => {
    await scroll(800, 'Post 9');
    await scroll(-800, 'Post 0');
  };
  const message = page.getByRole('textbox', { name: 'What happened?' });
  await message.tap();
  await message.fill('The lift');
  await scrollAwayAndBack();
  await expect(message.inputValue()).resolves.toBe('The lift');

  await page.getByRole('textbox', { name: 'Your e-mail address' }).fill('june@corla.test');
  await page.getByRole('button', { name: 'Send', exact: true }).tap();
  const response = page.getByText(/Your letter is number F-\d+\./);
  await response.waitFor();
  await scrollAwayAndBack();
  await response.waitFor();
});

test('typed text in a post is kept after a fling to the next published page and back', async () => {
  const app = await createApp();
  const { page } = app;
  await publishPosts(app, {
    letter: pageContent('feedback'),
    ...otherPosts,
    stores: pageContent('store-finder'),
  });
  await openForYou(app);
  const message = page.getByRole('textbox', { name: 'What happened?' });
  await message.waitFor();
  // The posts below are rendered, so that only the fling changes the rows.
  await app.waitForIdle();
  await message.tap();
  await message.fill('The lift');
  const list = await message.evaluateHandle((field) => {
    let ancestor = field.parentElement;
    while (ancestor && ancestor.scrollHeight <= ancestor.clientHeight + 2000)
      ancestor = ancestor.parentElement;
    return ancestor;
  });
  const fling = (top: number) => list.evaluate((element, position) => element?.scroll(0, position), top);
  // Until all posts are measured, the list's end is not at its final position.
  await waitFor(
    async () =>
      expect(await page.getByRole('button', { name: 'London', exact: true }).isVisible()).toBe(true),
    async () => {
      await fling(99_999);
      await page.waitForTimeout(100);
    },
  );
  await fling(0);
  await page.waitForTimeout(500);
  await expect(message.inputValue()).resolves.toBe('The lift');
});
