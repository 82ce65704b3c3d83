import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { pressButton } from '@framework/app-builder/integrations/testing/renderPage';
import { SerializableRepeater } from '@framework/app-builder/repeaters/SerializableRepeater';
import { bind } from '@framework/app-builder/testing/bind';
import { screen } from '@testing-library/react-native';
import { renderPage } from '../domains/testing';
import { CreateAccountTrigger, LoginTrigger, LogoutTrigger } from './accountTriggers';
import {
  AccountAddressesZone,
  AccountOrdersZone,
  AccountPaymentMethodsZone,
  AccountZone,
} from './accountZones';

test('triggers sign a customer in and out, and the page shows who is signed in', async () => {
  let customer: { email: string } | undefined;
  const account = {
    create: jest.fn(async () => undefined),
    fetch: async () => customer,
    login: jest.fn(async ({ username }: { username: string }) => {
      customer = { email: username };
      return { wasSuccess: true };
    }),
    logout: async () => {
      customer = undefined;
      return { wasSuccess: true };
    },
  };
  await renderPage(
    'account',
    { shop: { account } },
    <>
      <AccountZone>
        <SerializableText slot="success" text={bind('Hello {{ $(AccountZone).account.email }}')} />
      </AccountZone>
      <LoginTrigger accessibilityLabel="Sign in" username="june@corla.test" />
      <LogoutTrigger accessibilityLabel="Sign out" />
      <CreateAccountTrigger accessibilityLabel="Join" email="ana@corla.test" password="secret" />
    </>,
  );
  await pressButton('Sign in');
  expect(account.login).toHaveBeenCalledWith({ password: '', username: 'june@corla.test' });
  expect(screen.getByText('Hello june@corla.test')).toBeOnTheScreen();
  await pressButton('Sign out');
  expect(screen.queryByText(/june/)).toBeNull();
  await pressButton('Join');
  expect(account.create).toHaveBeenCalledWith({
    account: { email: 'ana@corla.test', firstName: '', lastName: '', username: 'ana@corla.test' },
    password: 'secret',
  });
});

test('a customer stays signed in after pressing sign-in and registration triggers that the shop doesn’t support', async () => {
  await renderPage(
    'account',
    { shop: { account: { fetch: async () => ({ firstName: 'June' }) } } },
    <>
      <AccountZone>
        <SerializableText slot="success" text={bind('Hello {{ $(AccountZone).account.firstName }}')} />
      </AccountZone>
      <LoginTrigger accessibilityLabel="Sign in" />
      <CreateAccountTrigger accessibilityLabel="Join" />
    </>,
  );
  for (const label of ['Sign in', 'Join']) await pressButton(label);
  expect(screen.getByText('Hello June')).toBeOnTheScreen();
});

test('nested account zones show their own data, and repeaters render orders and payment methods', async () => {
  const createSource = (...ids: string[]) => ({ fetchMany: async () => ids.map((id) => ({ id })) });
  const list = (
    <SerializableRepeater slot="success" type="list">
      <SerializableText text={bind('{{ $this.id }}')} />
    </SerializableRepeater>
  );
  await renderPage(
    'account',
    {
      shop: {
        account: { fetch: () => ({}) },
        addresses: createSource('home'),
        orders: createSource('first', 'second'),
        paymentMethods: createSource('card'),
      },
    },
    <AccountZone>
      <AccountOrdersZone slot="success">
        {list}
        <AccountAddressesZone slot="success">
          <SerializableText slot="success" text={bind('to {{ $(AccountZone).addresses[0].id }}')} />
        </AccountAddressesZone>
      </AccountOrdersZone>
      <AccountPaymentMethodsZone slot="success">{list}</AccountPaymentMethodsZone>
    </AccountZone>,
  );
  for (const text of ['first', 'second', 'card', 'to home']) expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a source without orders receives no request for them', async () => {
  await renderPage(
    'account',
    { shop: { account: { fetch: () => ({ firstName: 'June' }) } } },
    <AccountOrdersZone>
      <SerializableText slot="idle" text="Your orders are in the app" />
    </AccountOrdersZone>,
  );
  expect(screen.getByText('Your orders are in the app')).toBeOnTheScreen();
});

test('without a shop the page shows no customer, and its triggers do nothing', async () => {
  await renderPage(
    'account',
    {},
    <>
      <AccountZone>
        <SerializableText slot="failure" text="Nobody" />
      </AccountZone>
      <LoginTrigger accessibilityLabel="Sign in" />
    </>,
  );
  await pressButton('Sign in');
  expect(screen.getByText('Nobody')).toBeOnTheScreen();
});
