import type { AsyncAction } from '@tests/harness/simulatePresses';
import { getBag, getNotices, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { markBagSeen } from '@/commerce/storefront/cart/presses';
import { startNewSession } from '@/core/session/session';
import { dismissCartNotices, endCart, fetchCart, refillCart } from '@/customer/cart/cart';
import { logout } from '@/customer/signOut/logout';
import { store } from '@/state/store';

/* Which lines the next bag gets after one has expired, was paid for, or belongs to a signed-out customer. */

const HAS_ENDED = expect.stringMatching('paid for');

/** More lines for an expired bag. */
const MORE_LINES = [
  'moss-six-panel-cap-black',
  'lowell-rib-knit-dress-butter',
  'garrick-trucker-jacket-black',
  'linden-tote-cobalt',
  'stellan-parka-sand',
] as const;
const {
  addHoodie,
  addTote,
  checkOut,
  countRequests,
  getProduct,
  press,
  pressUntilTimeout,
  services,
  setLimit,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag(...MORE_LINES);

/** Displays the bag's page. */
const openBagPage = () => markBagSeen(getBag()?.data);
/** Marks the bag as paid. */
const endBag = () => time.finish(endCart(getBag()?.id));

/** Expires the bag, and returns the function that restores its lines. */
async function expire(): Promise<AsyncAction> {
  const bag = getBag();
  if (!bag) throw new Error('There is no bag.');
  await services.setValue('expiredCarts', [bag.id]);
  await time.finish(fetchCart());
  openBagPage();
  return () => refillCart(bag);
}

/** Restarts the app, and returns the notices. */
async function restart(): Promise<string> {
  startNewSession();
  store.dispatch({ type: 'cart/cleared' });
  await time.finish(fetchCart());
  return getNotices().join(', ');
}

testCases([
  {
    name: 'an expired bag is reported at each start until the notice is dismissed, even if the app closed while restoring it',
    initialTotes: 1,
    async play() {
      const refill = await expire();
      const messages = [await restart()];
      time.delayNext('cartApiObjectCreate', { requestSeconds: 9 });
      void startPress(refill);
      await wait(1);
      messages.push(await restart());
      dismissCartNotices();
      return [...messages, await restart()];
    },
    messages: ['gone', 'gone', ''],
    quantities: [0, 0],
  },
  {
    name: 'an expired bag is restored only once on a slow connection',
    initialTotes: 2,
    async play() {
      const refill = await expire();
      time.delayNext('cartApiObjectCreate', { responseSeconds: 12 });
      await press(refill);
      await wait(3);
      openBagPage();
      return [await press(refill)];
    },
    messages: ['done'],
    quantities: [2, 0],
  },
  {
    name: 'an expired bag is restored only once, even if "Checkout" is pressed after the first attempt timed out',
    initialTotes: 2,
    async play() {
      const refill = await expire();
      await press(addHoodie);
      await pressUntilTimeout(refill);
      await wait(3);
      return [await press(checkOut), await press(refill), await press(checkOut)];
    },
    messages: ['opens at $410.00', 'done', 'opens at $410.00'],
    quantities: [2, 1],
  },
  {
    name: 'an expired bag is restored without waiting for a hanging request',
    initialTotes: 2,
    async play() {
      const refill = await expire();
      time.delayNext('cartApiObjectById', { responseSeconds: 28 });
      return [await press(refill)];
    },
    messages: ['done'],
    quantities: [2, 0],
  },
  {
    name: 'one press restores an expired bag, even if one of its products was withdrawn',
    initialTotes: 1,
    async play() {
      for (const handle of [HOODIE, ...MORE_LINES]) await press(() => getProduct(handle).add());
      await services.setValue('withdrawn', [HOODIE]);
      const refill = await expire();
      time.delayResponses(2);
      await press(refill);
      time.delayResponses(0);
      await wait(10);
      return [`${getBag()?.items.length} lines`, ...getNotices()];
    },
    messages: ['6 lines', 'movedToNewBag', 'Foley Zip Hoodie - Black: withdrawn'],
    quantities: [1, 0],
  },
  {
    name: 'a partly restored line is not reported as missing, unlike a sold-out one',
    initialTotes: 3,
    async play() {
      await press(addHoodie);
      const refill = await expire();
      await services.setValue('stock', { [TOTE]: 2, [HOODIE]: 0 });
      await press(refill);
      return getNotices();
    },
    messages: ['notEnoughStock', 'movedToNewBag', 'Foley Zip Hoodie - Black: soldOut'],
    quantities: [2, 0],
  },
  {
    name: '"+" and "Remove" in an expired bag show that it has ended, and don’t change the next bag',
    initialTotes: 1,
    async play() {
      await services.setValue('expiredCarts', [getBag()?.id]);
      const messages = await Promise.all([5, 0].map((quantity) => press(() => setQuantity(quantity))));
      return [...messages, await press(addTote)];
    },
    messages: [HAS_ENDED, HAS_ENDED, 'done'],
    quantities: [1, 0],
  },
  {
    name: 'the paid first item of a bag is not added again when its hanging request arrives',
    initialTotes: 0,
    async play() {
      time.delayNext('cartApiObjectCreate', { requestSeconds: 20 });
      const messages = await press(addTote);
      await endBag();
      await wait(20);
      return [messages];
    },
    messages: ['done'],
    quantities: [0, 0],
  },
  {
    name: 'a paid item is not added again with another one, even if its first request arrives then',
    initialTotes: 0,
    async play() {
      time.delayNext('cartApiObjectCreate', { requestSeconds: 12 });
      const messages = await press(addTote);
      await endBag();
      await wait(7);
      time.delayNext('cartApiObjectCreate', { requestSeconds: 2 });
      return [messages, await press(addHoodie), await countRequests('cartApiLinesRemove')];
    },
    messages: ['done', 'done', 'cartApiLinesRemove: 0'],
    quantities: [0, 1],
  },
  {
    name: 'items that were paid for during a fetch are not added to the next bag',
    initialTotes: 2,
    async play() {
      time.delayNext('cartApiObjectById', { responseSeconds: 3 });
      void fetchCart();
      await wait(0.5);
      await endBag();
      time.delayNext('cartApiObjectCreate', { responseSeconds: 4 });
      return [await press(addTote), await countRequests('cartApiObjectCreate')];
    },
    messages: ['done', 'cartApiObjectCreate: 2'],
    quantities: [1, 0],
  },
  {
    name: 'items that were paid for are not added to the next bag, even if the first request for them hung',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { requestSeconds: 12 });
      const messages = await press(addHoodie);
      time.delayNext('cartApiLinesUpdate', { responseSeconds: 2 });
      await wait(8);
      const second = await press(addHoodie);
      await endBag();
      return [messages, second, await press(addHoodie)];
    },
    messages: ['done', 'done', 'done'],
    quantities: [0, 1],
  },
  {
    name: 'additions from before the sign-out are not added to a later bag',
    initialTotes: 1,
    async play() {
      time.delayRequests(6);
      const pressed = startPress(addTote);
      await wait(1);
      time.delayRequests(0);
      await time.finish(logout());
      await time.finish(pressed);
      return [await press(addHoodie)];
    },
    messages: ['done'],
    quantities: [0, 1],
  },
  {
    name: 'a bag that is being restored at the sign-out is not added to a later bag',
    initialTotes: 1,
    async play() {
      for (const handle of [HOODIE, ...MORE_LINES]) await press(() => getProduct(handle).add());
      const refill = await expire();
      await setLimit(HOODIE, 0);
      time.delayResponses(1);
      const refilled = startPress(refill);
      await wait(6);
      time.delayResponses(0);
      await time.finish(logout());
      await time.finish(refilled);
      await wait(30);
      await press(() => getProduct(MORE_LINES[0]).add());
      return [`${getBag()?.items.length} line`];
    },
    messages: ['1 line'],
    quantities: [0, 0],
  },
  {
    name: 'an expired bag is restored up to the quantity limit, even if half of a line timed out',
    initialTotes: 4,
    async play() {
      const refill = await expire();
      await press(addHoodie);
      await setLimit(TOTE, 3);
      for (const responseSeconds of [0, 28, 28, 28, 28]) {
        for (const match of ['cartApiLinesAdd', 'cartApiObjectById'])
          time.delayNext(match, { responseSeconds });
      }
      await press(refill);
      await wait(60);
      await press(refill);
      return getNotices();
    },
    messages: ['movedToNewBag', 'Cove Tote - Olive: leftOut'],
    quantities: [3, 1],
  },
  {
    name: 'an expired bag can be restored from its notice, even if the addition that detected it fails',
    initialTotes: 1,
    async play() {
      await services.setValue('expiredCarts', [getBag()?.id]);
      await services.intercept({
        service: 'storefront',
        match: 'cartApiObjectCreate',
        body: {},
        status: 400,
      });
      const messages = await press(addHoodie);
      await wait(2);
      await services.reset();
      return [messages, ...getNotices()];
    },
    messages: [expect.stringMatching('get through'), 'gone'],
    quantities: [0, 0],
  },
]);
