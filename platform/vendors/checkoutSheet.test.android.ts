import { render } from '@testing-library/react-native';
import {
  cancelCheckout,
  completeCheckout,
  failCheckout,
  presented,
  pressInCheckout,
} from '@tests/phone/checkout';
import { openedOutside } from '@tests/phone/links';
import { createElement } from 'react';
import { Linking } from 'react-native';
import { isCheckoutPaid } from './checkoutEvents';
import {
  CheckoutSheetProvider,
  dismissCheckout,
  isCheckoutOpen,
  onCheckoutEvent,
  presentCheckout,
} from './checkoutSheet';

test('only one checkout is open at a time; it leads to the bank’s app, and its end is reported once', async () => {
  const heard: unknown[] = [];
  onCheckoutEvent('close', () => heard.push('close'));
  onCheckoutEvent('completed', ({ orderDetails }) => heard.push(orderDetails.id));
  onCheckoutEvent('error', ({ code, message, recoverable }) => heard.push({ code, message, recoverable }));
  onCheckoutEvent('link', (link) => heard.push(link));
  onCheckoutEvent('ownLink', (link) => heard.push(link));
  await Promise.all([presentCheckout('https://shop.test/1'), presentCheckout('https://shop.test/2')]);
  await presentCheckout('');
  expect(presented).toEqual(['https://shop.test/2']);

  const links = ['intent://pay#Intent;scheme=bank;end', 'intent://shop#Intent;scheme=corla;end'];
  links.forEach(pressInCheckout);
  expect(openedOutside).toEqual([links[0]]);
  await new Promise(setImmediate);
  // Android would deliver it as a link from outside, which may open a checkout.
  expect(Linking.openURL).not.toHaveBeenCalled();
  completeCheckout({ orderDetails: { id: 'order' } });
  cancelCheckout();
  const expired = { code: 'cart_expired', message: 'Too late.', recoverable: false };
  failCheckout({ __typename: 'CheckoutExpiredError', ...expired });
  expect(heard).toEqual([...links, 'corla://shop', 'order', 'close', expired]);

  await dismissCheckout();
  expect(presented).toEqual([]);
});

const pay = () => completeCheckout({ orderDetails: {} });
const fail = (recoverable: boolean) => failCheckout({ __typename: 'CheckoutHTTPError', recoverable });

test.each<[how: string, end: () => unknown, isOpen: boolean, isPaid: boolean]>([
  ['is closed', cancelCheckout, false, false],
  ['is paid for, and gives thanks', pay, true, true],
  ['fails for a moment', () => fail(true), true, false],
  ['fails for a moment after its payment', () => [pay(), fail(true)], true, true],
  ['fails for good', () => fail(false), false, false],
  ['fails for good after its payment', () => [pay(), fail(false)], false, false],
  ['is dismissed by the app', dismissCheckout, false, false],
  [
    'goes with the app’s window',
    () => render(createElement(CheckoutSheetProvider, { colorScheme: 'automatic' })).unmount(),
    false,
    false,
  ],
])('a checkout that %s: is it still open, and paid?', async (_how, end, isOpen, isPaid) => {
  const presenting = presentCheckout('https://shop.test/1');
  // A new checkout is open and unpaid, whatever happened to the last one.
  expect([isCheckoutOpen(), isCheckoutPaid()]).toEqual([true, false]);
  await presenting;
  await end();
  expect([isCheckoutOpen(), isCheckoutPaid()]).toEqual([isOpen, isPaid]);
});
