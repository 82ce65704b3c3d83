import { createApp } from '@tests/harness/app';
import { press, waitForMessage } from '@tests/harness/buttons';
import { followLink } from '@tests/harness/followLink';
import { enterAsGuest, openAs, passGate } from '@tests/harness/signIn';

test('an address can be added, changed, made the default and removed, even after a refused save', async () => {
  const app = await openAs('june', '/account/address-book');
  const { page } = app;
  await press(app, 'Add A New Address');
  for (const [label, text] of [
    ['First Name', 'June'],
    ['Last Name', 'Okafor'],
    ['Street Address', '7 Quay Road'],
    ['City', 'Oakland'],
    ['ZIP Code', '94607'],
    ['Phone Number', '+15105550117'],
  ] as const) {
    await page.getByLabel(label).fill(text);
  }
  await app.intercept({ service: 'customerAccount', match: 'customerAddressCreate', status: 400, times: 1 });
  await press(app, 'Done');
  await waitForMessage(app, 'An error has occurred. Please try again later.');
  // The message does not cover the button.
  await press(app, 'Done');
  await page.getByText('7 Quay Road').waitFor();

  await page.getByRole('button', { name: 'Edit' }).nth(2).click();
  await page.getByLabel('Street Address').fill('9 Quay Road');
  await press(app, 'Done');
  await page.getByText('9 Quay Road').waitFor();

  const makeDefault = async (index: number) => {
    const buttons = page.getByRole('button', { name: /default address/i });
    await buttons.nth(index).click();
    await buttons.nth(index).and(page.locator('[aria-disabled=true]')).waitFor();
  };
  await makeDefault(2);
  // The platform keeps the default address until another one is selected.
  await makeDefault(0);
  await page.getByRole('button', { name: 'Remove' }).nth(2).click();
  await press(app, 'Remove Address');
  // The confirmation dialog also contains the address.
  await page.getByText('9 Quay Road').last().waitFor({ state: 'hidden' });
  await page.getByText('418 Linden Street, Apt 6C').waitFor();
});

test('a lost connection is reported at the first failure', async () => {
  const app = await createApp();
  const { page } = app;
  await app.open('/account/personal-details');
  await passGate(app, 'june@corla.test');
  await page.getByLabel('First Name').fill('Juno');
  await page.context().setOffline(true);
  await press(app, 'Update');
  await page.getByText('There is no answer. Please check your connection and try again.').waitFor();
});

test('the shop shows the prices of the selected country, and the previous ones after changing back', async () => {
  const app = await openAs('june', '/shop');
  const { page } = app;
  for (const [label, price] of [
    ['Japan', /^[¥￥]/],
    ['United States', /^\$/],
  ] as const) {
    await followLink(app, 'account/currency');
    await page.getByLabel('Choose Your Country').selectOption({ label });
    await press(app, 'Update');
    await page.getByRole('button', { name: 'Update' }).waitFor({ state: 'hidden' });
    await followLink(app, 'shop/pindex/new-arrivals');
    await page.getByText(price).filter({ visible: true }).first().waitFor();
  }
});

test('the region can be changed and changed back', async () => {
  const app = await openAs('june', '/account/region');
  const { page } = app;
  const choose = async (from: string, to: string) => {
    await press(app, from);
    await press(app, to);
    await press(app, 'Done');
  };
  const change = async (from: string, to: string) => {
    await choose(from, to);
    await Promise.all([page.waitForEvent('load'), press(app, 'Continue')]);
  };
  await choose('Worldwide', 'Japan');
  // The page then shows the current region again.
  await press(app, 'Cancel');
  await change('Worldwide', 'Canada');
  await page.getByRole('button', { name: 'Sign In', exact: true }).waitFor();
  await enterAsGuest(app);
  await followLink(app, 'account/region');
  await change('Canada', 'Worldwide');
});

test('consent to messages can be given and withdrawn, and reaches the services', async () => {
  const app = await openAs('june', '/account/app-settings');
  const { page } = app;
  const newsletter = page.getByRole('switch', { name: 'Newsletter Opt-In' });
  for (const isOptedIn of [true, false]) {
    await newsletter.click();
    await press(app, 'Update');
    await newsletter.waitFor({ state: 'hidden' });
    await app.open('/account/app-settings');
    await page.getByRole('switch', { name: 'Newsletter Opt-In', checked: isOptedIn }).waitFor();
  }
});

test.each(['Asia/Tokyo', 'America/New_York', 'Pacific/Honolulu'])(
  'a birthday stays the same day in %s',
  async (timezoneId) => {
    const app = await openAs('theo', '/account/personal-details', { timezoneId });
    const { page } = app;
    await page.getByLabel('Birthday', { exact: true }).fill('1990-03-01');
    await press(app, 'Update');
    await page.getByRole('button', { name: 'Update' }).waitFor({ state: 'hidden' });
    await app.open('/account/personal-details');
    await page.getByText('03/01/1990').waitFor();
  },
);
