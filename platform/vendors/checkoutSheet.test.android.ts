import { render } from '@testing-library/react-native';
import {
  cancelCheckout,
  completeCheckout,
  failCheckout,
  openedCheckouts,
  pressCheckoutLink,
} from '@tests/phone/checkout';
import { externalLinks } from '@tests/phone/links';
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

test('opens one checkout at a time, follows its links to other apps, and reports its end once', async () => {
  const events: unknown[] = [];
  onCheckoutEvent('close', () => events.push('close'));
  onCheckoutEvent('completed', ({ orderDetails }) => events.push(orderDetails.id));
  onCheckoutEvent('error', ({ code, message, recoverable }) => events.push({ code, message, recoverable }));
  onCheckoutEvent('link', (link) => events.push(link));
  onCheckoutEvent('appLink', (link) => events.push(link));
  await Promise.all([presentCheckout('https://shop.test/1'), presentCheckout('https://shop.test/2')]);
  await presentCheckout('');
  expect(openedCheckouts).toEqual(['https://shop.test/2']);

  const links = ['intent://pay#Intent;scheme=bank;end', 'intent://shop#Intent;scheme=corla;end'];
  links.forEach(pressCheckoutLink);
  expect(externalLinks).toEqual([links[0]]);
  await new Promise(setImmediate);
  // Android would deliver it as a link from outside, which may open a checkout.
  expect(Linking.openURL).not.toHaveBeenCalled();
  completeCheckout({ orderDetails: { id: 'order' } });
  cancelCheckout();
  const expired = { code: 'cart_expired', message: 'Too late.', recoverable: false };
  failCheckout({ __typename: 'CheckoutExpiredError', ...expired });
  expect(events).toEqual([...links, 'corla://shop', 'order', 'close', expired]);

  await dismissCheckout();
  expect(openedCheckouts).toEqual([]);
});

const pay = () => completeCheckout({ orderDetails: {} });
const fail = (recoverable: boolean) => failCheckout({ __typename: 'CheckoutHTTPError', recoverable });

test.each<[how: string, end: () => unknown, isOpen: boolean, isPaid: boolean]>([
  ['is closed', cancelCheckout, false, false],
  ['is paid for, and shows the confirmation', pay, true, true],
  ['fails temporarily', () => fail(true), true, false],
  ['fails temporarily after its payment', () => [pay(), fail(true)], true, true],
  ['fails for good', () => fail(false), false, false],
  ['fails for good after its payment', () => [pay(), fail(false)], false, false],
  ['is dismissed by the app', dismissCheckout, false, false],
  [
    'is destroyed with the app’s window',
    () => render(createElement(CheckoutSheetProvider)).unmount(),
    false,
    false,
  ],
])('the open and paid states of a checkout that %s', async (_how, end, isOpen, isPaid) => {
  const presenting = presentCheckout('https://shop.test/1');
  // A new checkout is open and unpaid, regardless of the previous one.
  expect([isCheckoutOpen(), isCheckoutPaid()]).toEqual([true, false]);
  await presenting;
  await end();
  expect([isCheckoutOpen(), isCheckoutPaid()]).toEqual([isOpen, isPaid]);
});
