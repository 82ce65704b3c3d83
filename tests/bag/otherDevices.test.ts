import { focusManager } from '@tanstack/react-query';
import { HAS_CHANGED, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { fetchCart } from '@/customer/cart/cart';

/* Changes from another device, the checkout page or the shop are kept. */

const {
  addOnOtherDevice,
  addHoodie,
  addTote,
  checkOut,
  finishAll,
  press,
  services,
  setOnOtherDevice,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag();

const CHANGE_FAILED = expect.stringMatching('get through');
const refetchBag = () => press(fetchCart);
const dropTwice = (match: string) =>
  services.intercept({ service: 'storefront', match, dropsRequest: true, times: 2 });

testCases([
  ...[
    { failure: { dropsRequest: true }, pieces: 5 },
    { failure: { body: {}, status: 400 }, pieces: 3 },
  ].map(({ failure, pieces }) => ({
    name: `items added on another device are kept if a "+" on their line fails: ${JSON.stringify(failure)}`,
    initialTotes: 2,
    async play() {
      await setOnOtherDevice(TOTE, pieces);
      await services.intercept({ service: 'storefront', match: 'cartApiLinesUpdate', ...failure });
      const messages = await press(() => setQuantity(3));
      await services.reset();
      return [messages, await press(addHoodie)];
    },
    messages: [expect.stringMatching('get through'), 'done'],
    quantities: [pieces, 1],
  })),
  {
    name: 'an addition is added to the same product from another device',
    initialTotes: 1,
    async play() {
      await addOnOtherDevice(HOODIE, 2);
      return [await press(addHoodie)];
    },
    messages: ['done'],
    quantities: [1, 3],
  },
  {
    name: 'an addition with a broken connection is added to the quantity from another device',
    initialTotes: 1,
    async play() {
      await setOnOtherDevice(TOTE, 4);
      await services.intercept({
        service: 'storefront',
        match: 'cartApiLinesUpdate',
        dropsRequest: true,
        times: 1,
      });
      return [await press(addTote)];
    },
    messages: ['done'],
    quantities: [5, 0],
  },
  {
    name: 'a failed "+" doesn’t undo a quantity set on another device',
    initialTotes: 1,
    async play() {
      await setOnOtherDevice(TOTE, 2);
      await dropTwice('cartApiLinesUpdate');
      return [await press(() => setQuantity(3))];
    },
    messages: [CHANGE_FAILED],
    quantities: [2, 0],
  },
  {
    name: 'a product removed on another device is not restored after a failed "Remove" here',
    initialTotes: 2,
    async play() {
      await dropTwice('cartApiLinesRemove');
      const messages = await press(() => setQuantity(0));
      await wait(20);
      await setOnOtherDevice(TOTE, 0);
      await refetchBag();
      return [messages];
    },
    messages: [CHANGE_FAILED],
    quantities: [0, 0],
  },
  {
    name: 'an item removed on the checkout’s page is not restored by two pending "+"',
    initialTotes: 1,
    async play() {
      for (const responseSeconds of [14, 14]) time.delayNext('cartApiLinesUpdate', { responseSeconds });
      const messages = [
        await press(() => setQuantity(2)),
        await press(() => setQuantity(3)),
        await press(checkOut),
      ];
      await setOnOtherDevice(TOTE, 2);
      return messages;
    },
    messages: ['done', 'done', 'opens at $405.00'],
    quantities: [2, 0],
  },
  {
    name: 'an item added on another device an hour later is kept, even if the response to an addition was lost here',
    initialTotes: 1,
    async play() {
      await services.intercept({
        service: 'storefront',
        match: 'cartApiLinesAdd',
        dropsResponse: true,
        times: 1,
      });
      const messages = await press(addHoodie);
      focusManager.setFocused(false);
      await wait(3600);
      await setOnOtherDevice(HOODIE, 2);
      focusManager.setFocused(true);
      return [messages];
    },
    messages: ['done'],
    quantities: [1, 2],
  },
  {
    name: 'a fetched change from another device is reported before a slow "Checkout" opens, and isn’t undone afterwards',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiBuyerIdentityUpdate', { responseSeconds: 4 });
      const opening = startPress(checkOut);
      await wait(1);
      await setOnOtherDevice(TOTE, 3);
      await refetchBag();
      return [...(await finishAll(opening)), await press(addTote)];
    },
    messages: [HAS_CHANGED, 'done'],
    quantities: [4, 0],
  },
]);
