/*
 * Takes shoppers through the start gate: swiping its slides, signing in or continuing as a guest,
 * changing the region, and coping with services that fail. The login page is a frame inside the
 * app that reports its result by a message, so several tests repeat or forge that message, or
 * close the frame early. Links and failures are set up before the app is opened or the sign-in
 * starts, because the first requests already depend on them. A selected HOME tab is the usual sign
 * that the gate has been passed.
 */
import { findOrAddCustomer } from '@services/seed/customers';
import { type App, createApp } from '@tests/harness/app';

async function openGate(): Promise<App> {
  const app = await createApp();
  await app.open('/');
  return app;
}

/**
 * An exact name is needed because names otherwise match by substring, and "Sign In" would also
 * find longer labels that begin with it.
 */
const getButton = ({ page }: App, name: string) => page.getByRole('button', { name, exact: true });

/** The e-mail field on the identity service's page. */
const getLogin = ({ page }: App) => page.frameLocator('iframe').getByLabel('Email');

async function signIn(app: App, email: string, button = 'Sign In'): Promise<void> {
  await getButton(app, button).click();
  await getLogin(app).fill(email);
  await getLogin(app).press('Enter');
}

const waitForHome = ({ page }: App) => page.getByRole('tab', { name: 'HOME', selected: true }).waitFor();

test('the shop’s slides are behind the start gate, and can be swiped', async () => {
  const app = await openGate();
  const { errors, page } = app;
  await page.getByRole('heading', { name: 'New every Thursday' }).waitFor();
  // The other slides load after the first.
  await getButton(app, 'Page Right button').waitFor();
  // Waits for the frame that shows the slides, since no shopper could swipe before it.
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
  // The pointer goes 240 pixels to the left, from 330 to 90, which has to bring the next slide.
  await page.mouse.move(330, 300);
  await page.mouse.down();
  // A busy phone reports a swipe as one move.
  await page.mouse.move(90, 300);
  await page.mouse.up();
  await page.getByRole('heading', { name: 'Members first' }).waitFor();
  // Browsers scroll a pressed button into view, which must not move the gate.
  await getButton(app, 'Page Right button').click();
  await page.getByRole('heading', { name: 'Your size, remembered' }).waitFor();
  // Compares the horizontal place and the width, and ignores the other sides of the box.
  expect(await getButton(app, 'Sign In').boundingBox()).toMatchObject({ x: 20, width: 350 });
  expect(errors).toEqual([]);
});

test('the gate fits a narrow phone, and does not move when the regions are opened', async () => {
  const app = await createApp({ region: 'GB' });
  await app.page.setViewportSize({ width: 320, height: 568 });
  await app.open('/');
  const region = getButton(app, 'United Kingdom');
  await region.click();
  // Clicks near the lower left corner of the 568 pixels high screen, away from the list of
  // regions, to close it without a choice.
  await app.page.getByTestId('popover-backdrop').click({ position: { x: 10, y: 560 } });
  await getButton(app, 'Japan').waitFor({ state: 'hidden' });
  const { x = 0, width = 0 } = (await region.boundingBox()) ?? {};
  expect(x + width).toBeLessThanOrEqual(320);
  // The margins stay 20 pixels on both sides: 320 - 2 * 20 = 280.
  expect(await getButton(app, 'Sign In').boundingBox()).toMatchObject({ x: 20, width: 280 });
});

test('a customer signs in on the login page, and is still signed in after a restart', async () => {
  const app = await openGate();
  // Repeats the message that ends the sign-in, which may also arrive twice in reality.
  await app.page.evaluate(() => {
    const repeat = ({ data, source }: MessageEvent) => {
      // Has to come before the dispatch, which runs the listeners synchronously: the copy would
      // otherwise call this function again without end.
      removeEventListener('message', repeat);
      dispatchEvent(new MessageEvent('message', { data, source }));
    };
    addEventListener('message', repeat);
  });
  await signIn(app, 'june@corla.test');
  await waitForHome(app);
  const sent = (await app.getReceivedRequests()).map(({ body }) => body);
  // A code is exchanged for tokens once, so the repeated message must not cause a second request.
  expect(sent.filter((body) => body.includes('authorization_code'))).toHaveLength(1);
  // The sign-in doesn't request the slides again.
  expect(sent.filter((body) => body.includes('onboarding_carousel_slides'))).toHaveLength(1);
  await app.page.reload();
  await waitForHome(app);
});

test('after signing in, the back button returns with one press', async () => {
  const app = await openGate();
  await signIn(app, 'june@corla.test');
  await waitForHome(app);
  await app.page.getByRole('tab', { name: 'SHOP' }).click();
  await app.page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
  // A single step has to lead from SHOP to HOME. Pages loaded in a frame can add entries to the
  // browser's history, and a leftover one would cost another press.
  await app.page.goBack();
  await waitForHome(app);
});

const waitForNameForm = ({ page }: App) =>
  page.getByText('Please fill out some additional information.').waitFor();

test('a member without a name has to enter it', async () => {
  const app = await openGate();
  await signIn(app, 'new@corla.test');
  await waitForNameForm(app);
});

test('a new member who came by a link sees the linked product after creating their account', async () => {
  const app = await createApp();
  const { page } = app;
  // The link has to be the first address opened, so that the app must remember it through the
  // sign-in and the form for the name.
  await app.open('/shop/PDP/wadden-runner-pine');
  await signIn(app, 'new@corla.test');
  await waitForNameForm(app);
  await page.getByLabel('FIRST NAME').fill('Ida');
  await page.getByLabel('LAST NAME').fill('Lindqvist');
  await getButton(app, 'Continue').click();
  await page.getByRole('heading', { name: 'Wadden Runner' }).waitFor();
  await getButton(app, 'Go Back Button').click();
  // The tab is selected on the product's page, too.
  await page.waitForURL('**/shop');
  await page.getByRole('tab', { name: 'SHOP', selected: true }).waitFor();
});

test('a guest who came by a link to a member’s page sees it after signing in', async () => {
  const app = await createApp();
  const { page } = app;
  await app.open('/account/address-book');
  await getButton(app, 'Continue As Guest').click();
  // The page shown to guests has a sign-in button of its own with a longer label.
  await signIn(app, 'june@corla.test', 'Sign In to Corla');
  await getButton(app, 'Add A New Address').waitFor();
  expect(new URL(page.url()).pathname).toBe('/account/address-book');
});

test('a first name alone is not enough', async () => {
  const app = await openGate();
  // The real id and first name keep the reply consistent with the customer who signs in, so that
  // the missing last name is the one difference.
  const { id, firstName } = findOrAddCustomer('june@corla.test');
  const body = { data: { customer: { id, firstName, lastName: null } } };
  await app.intercept({ service: 'customerAccount', match: 'FetchCustomer {', status: 200, body });
  await signIn(app, 'june@corla.test');
  await waitForNameForm(app);
  await app.waitForIdle();
  // Checks again after loading has ended, since a later answer could have closed the form.
  await waitForNameForm(app);
});

test('a customer whose record can’t be loaded at first reaches Home, and is recognized a little later', async () => {
  const app = await openGate();
  // Four requests fail and the fifth succeeds. Home must not wait for that, while the History tab
  // below appears once the member is known.
  await app.intercept({ service: 'customerAccount', status: 500, times: 4 });
  await signIn(app, 'june@corla.test');
  await waitForHome(app);
  await app.page.getByRole('tab', { name: 'LOYALTY' }).click();
  await app.page.getByRole('tab', { name: 'History' }).waitFor();
});

test.each<[string, (app: App) => Promise<unknown>]>([
  ['its button', (app) => getButton(app, 'Close Button').click()],
  ['the system’s back', ({ page }) => page.goBack()],
])(
  'a double tap opens one login page, which greets the last customer and closes by %s',
  async (_name, close) => {
    const app = await openGate();
    // The stored address has a space on either side, and the field is expected to show it without
    // them.
    await app.page.evaluate(() => localStorage.setItem('corla/UserEmail', ' june@corla.test '));
    await getButton(app, 'Sign In').dblclick();
    // Also fails if the double tap opened two login pages, since a frame locator accepts no more
    // than one match.
    expect(await getLogin(app).inputValue()).toBe('june@corla.test');
    await close(app);
    await getButton(app, 'Sign In').waitFor();
    await app.page.locator('iframe').waitFor({ state: 'detached' });
  },
);

test('the login page appears automatically once the identity service is back', async () => {
  const app = await createApp();
  await app.intercept({ service: 'identity', match: 'openid-configuration', status: 503, times: 2 });
  await app.open('/');
  await getButton(app, 'Sign In').click();
  await app.page.getByText('An error has occurred.').waitFor();
  // The button isn't pressed again after the error, so the app has to retry by itself.
  await getLogin(app).waitFor();
});

test.each([
  ['refuses the customer', 'error=access_denied&state=x'],
  ['responds to another request', 'code=x&state=x'],
])('the shopper returns to the gate when the login page %s', async (_name, response) => {
  const app = await openGate();
  // As JSON, the message is also a valid JavaScript literal, and can be placed into the script
  // below as it is. In the second case, the state "x" is not one that the app sent.
  const message = JSON.stringify({ type: 'request', url: `shop.1.app://callback?${response}` });
  await app.page.route('**/authentication/oauth/authorize**', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<script>parent.postMessage(${message}, '*')</script>`,
    }),
  );
  // Listening starts before the click, so that a quick response isn't missed. Waiting for it also
  // matters to the next line, which would pass at once if the frame had not been opened yet.
  await Promise.all([app.page.waitForResponse(/oauth\/authorize/), getButton(app, 'Create Account').click()]);
  await app.page.locator('iframe').waitFor({ state: 'detached' });
  await getButton(app, 'Continue As Guest').click();
  await waitForHome(app);
});

test("the region can be changed to Japan and back, and the app then uses that region's shop", async () => {
  const app = await openGate();
  for (const [from, to] of [
    ['Worldwide', 'Japan'],
    ['Japan', 'Worldwide'],
  ] as const) {
    await getButton(app, from).click();
    // Choosing a region reloads the page. The wait for the load has to be set up before the click
    // that causes it.
    await Promise.all([app.page.waitForEvent('load'), getButton(app, to).click()]);
    await getButton(app, to).waitFor();
    await app.page.getByRole('heading', { name: 'New every Thursday' }).waitFor();
  }
  const shops = (await app.getReceivedRequests())
    .filter(({ body }) => body.includes('onboarding_carousel_slides'))
    .map(({ headers }) => String(headers.host).split('.')[0]);
  // One request for slides per load: the first opening, the change to Japan, and the change back.
  // The shop is the first label of the host's name.
  expect(shops).toEqual(['shop-us', 'shop-jp', 'shop-us']);
});

test('the start gate opens even if every service fails', async () => {
  const app = await createApp();
  for (const service of ['storefront', 'identity', 'pictures', 'engagement', 'remoteConfig', 'vosk']) {
    // Set before the app opens, so that even its first requests get no answer.
    await app.intercept({ service, dropsRequest: true });
  }
  await app.open('/');
  await getButton(app, 'Continue As Guest').click();
  await waitForHome(app);
});
