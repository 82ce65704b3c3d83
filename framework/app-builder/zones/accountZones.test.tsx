import { SerializableText } from '../components/primitives/SerializableText';
import { pressButton, renderPage } from '../integrations/testing/renderPage';
import { getVisibleTexts } from '../integrations/testing/responses';
import { bind } from '../testing/bind';
import { AccountZone, LogoutTrigger } from './accountZones';

const page = (
  <>
    <AccountZone>
      <SerializableText slot="success" text={bind('Hello {{ $(AccountZone).account.firstName }}')} />
      <SerializableText slot="failure" text="Nobody" />
    </AccountZone>
    <LogoutTrigger accessibilityLabel="Sign out" />
  </>
);

test('a page shows who is signed in until a sign-out succeeds, and fetches the customer once', async () => {
  const fetch = jest.fn(async () => ({ firstName: 'June' }));
  const logout = jest
    .fn()
    .mockResolvedValueOnce({ wasSuccess: false })
    .mockResolvedValue({ wasSuccess: true });
  await renderPage(
    'account',
    { shop: { fetch, logout } },
    <>
      {page}
      {page}
    </>,
  );
  expect(getVisibleTexts()).toEqual(['Hello June', 'Hello June']);
  await pressButton('Sign out');
  expect(getVisibleTexts()).toEqual(['Hello June', 'Hello June']);
  await pressButton('Sign out');
  expect(getVisibleTexts()).toEqual(['Hello !error', 'Hello !error']);
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('without a shop, a page shows no customer', async () => {
  await renderPage('account', {}, page);
  await pressButton('Sign out');
  expect(getVisibleTexts()).toEqual(['Nobody']);
});
