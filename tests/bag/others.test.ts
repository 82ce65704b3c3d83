import { focusManager } from '@tanstack/react-query';
import { HAS_CHANGED, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { fetchCart } from '@/customer/cart/cart';
import { store } from '@/state/store';

/* Changes of the bag from elsewhere stay: from another device, from the checkout's own page, or from the shop. */

const {
  addElsewhere,
  addHoodie,
  addTote,
  checkOut,
  finishAll,
  press,
  services,
  setElsewhere,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag();

const NOT_MADE = expect.stringMatching('get through');
const read = () => press(() => fetchCart(store.dispatch));
const breakTwice = (match: string) =>
  services.intercept({ service: 'storefront', match, drop: true, times: 2 });

testCases([
  ...[
    { failure: { drop: true }, pieces: 5 },
    { failure: { body: {}, status: 400 }, pieces: 3 },
  ].map(({ failure, pieces }) => ({
    name: `the pieces of another device stay, though a "+" at their line fails: ${JSON.stringify(failure)}`,
    before: 2,
    async play() {
      await setElsewhere(TOTE, pieces);
      await services.intercept({ service: 'storefront', match: 'cartApiLinesUpdate', ...failure });
      const told = await press(() => setQuantity(3));
      await services.reset();
      return [told, await press(addHoodie)];
    },
    told: [expect.stringMatching('get through'), 'done'],
    holds: [pieces, 1],
  })),
  {
    name: 'an addition counts beside the same product from another device',
    before: 1,
    async play() {
      await addElsewhere(HOODIE, 2);
      return [await press(addHoodie)];
    },
    told: ['done'],
    holds: [1, 3],
  },
  {
    name: 'an addition whose connection breaks counts from the pieces of another device',
    before: 1,
    async play() {
      await setElsewhere(TOTE, 4);
      await services.intercept({ service: 'storefront', match: 'cartApiLinesUpdate', drop: true, times: 1 });
      return [await press(addTote)];
    },
    told: ['done'],
    holds: [5, 0],
  },
  {
    name: 'what another device has set is no part of a "+" that fails',
    before: 1,
    async play() {
      await setElsewhere(TOTE, 2);
      await breakTwice('cartApiLinesUpdate');
      return [await press(() => setQuantity(3))];
    },
    told: [NOT_MADE],
    holds: [2, 0],
  },
  {
    name: 'what is removed on another device stays out, though a "Remove" has failed here before',
    before: 2,
    async play() {
      await breakTwice('cartApiLinesRemove');
      const told = await press(() => setQuantity(0));
      await wait(20);
      await setElsewhere(TOTE, 0);
      await read();
      return [told];
    },
    told: [NOT_MADE],
    holds: [0, 0],
  },
  {
    name: 'what is taken out on the checkout’s page doesn’t come back under it, though two "+" have no answer yet',
    before: 1,
    async play() {
      for (const back of [14, 14]) time.delayNext('cartApiLinesUpdate', { back });
      const told = [
        await press(() => setQuantity(2)),
        await press(() => setQuantity(3)),
        await press(checkOut),
      ];
      await setElsewhere(TOTE, 2);
      return told;
    },
    told: ['done', 'done', 'opens at $405.00'],
    holds: [2, 0],
  },
  {
    name: 'a piece that another device adds an hour later stays, though the answer to an addition was lost here',
    before: 1,
    async play() {
      await services.intercept({ service: 'storefront', match: 'cartApiLinesAdd', lose: true, times: 1 });
      const told = await press(addHoodie);
      focusManager.setFocused(false);
      await wait(3600);
      await setElsewhere(HOODIE, 2);
      focusManager.setFocused(true);
      return [told];
    },
    told: ['done'],
    holds: [1, 2],
  },
  {
    name: 'what another device has set, and the app has read, is told before a slow "Checkout" opens, and isn’t undone after it',
    before: 1,
    async play() {
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 4 });
      const opening = startPress(checkOut);
      await wait(1);
      await setElsewhere(TOTE, 3);
      await read();
      return [...(await finishAll(opening)), await press(addTote)];
    },
    told: [HAS_CHANGED, 'done'],
    holds: [4, 0],
  },
]);
