import type { Work } from '@tests/harness/pressInAppTime';
import { getBag, getNotices, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { noteSeen } from '@/commerce/storefront/cart/presses';
import { changeSession } from '@/core/session/session';
import { dismissCartNotices, endCart, fetchCart, refillCart } from '@/customer/cart/cart';
import { logout } from '@/customer/signOut/logout';
import { cartActions } from '@/state/slices/cartActions';
import { store } from '@/state/store';

/* Bags that have expired, were paid for, or belong to somebody who has signed out: which lines the next bag gets. */

const IS_GONE = expect.stringMatching('paid for');

/** More lines for an expired bag. */
const MORE = [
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
  pressInVain,
  services,
  setLimit,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag(...MORE);
const { dispatch } = store;

/** Displays the bag's page. */
const look = () => noteSeen(getBag()?.data);
/** Marks the bag as paid. */
const endBag = () => time.finish(endCart(dispatch, getBag()?.id));

/** Makes the shop lose the bag, and returns the press that restores its lines. */
async function expire(): Promise<Work> {
  const bag = getBag();
  if (!bag) throw new Error('There is no bag.');
  await services.setValue('expiredCarts', [bag.id]);
  await time.finish(fetchCart(dispatch));
  look();
  return () => refillCart(dispatch, bag);
}

/** Restarts the app, and returns the notices. */
async function restart(): Promise<string> {
  changeSession();
  dispatch({ type: cartActions.destroy.done });
  await time.finish(fetchCart(dispatch));
  return getNotices().join(', ');
}

testCases([
  {
    name: 'each start tells of an expired bag until that is dismissed, though the last one has ended while it came back',
    before: 1,
    async play() {
      const refill = await expire();
      const told = [await restart()];
      time.delayNext('cartApiObjectCreate', { there: 9 });
      void startPress(refill);
      await wait(1);
      told.push(await restart());
      dismissCartNotices(dispatch);
      return [...told, await restart()];
    },
    told: ['gone', 'gone', ''],
    holds: [0, 0],
  },
  {
    name: 'an expired bag that comes back slowly comes back once',
    before: 2,
    async play() {
      const refill = await expire();
      time.delayNext('cartApiObjectCreate', { back: 12 });
      await press(refill);
      await wait(3);
      look();
      return [await press(refill)];
    },
    told: ['done'],
    holds: [2, 0],
  },
  {
    name: 'an expired bag comes back once, though "Checkout" was pressed after the first try had no answer',
    before: 2,
    async play() {
      const refill = await expire();
      await press(addHoodie);
      await pressInVain(refill);
      await wait(3);
      return [await press(checkOut), await press(refill), await press(checkOut)];
    },
    told: ['opens at $410.00', 'done', 'opens at $410.00'],
    holds: [2, 1],
  },
  {
    name: 'an expired bag comes back without waiting for a request that hangs',
    before: 2,
    async play() {
      const refill = await expire();
      time.delayNext('cartApiObjectById', { back: 28 });
      return [await press(refill)];
    },
    told: ['done'],
    holds: [2, 0],
  },
  {
    name: 'an expired bag comes back at one press, though one of its products was withdrawn',
    before: 1,
    async play() {
      for (const handle of [HOODIE, ...MORE]) await press(() => getProduct(handle).add());
      await services.setValue('withdrawn', [HOODIE]);
      const refill = await expire();
      time.delayAnswers(2);
      await press(refill);
      time.delayAnswers(0);
      await wait(10);
      return [`${getBag()?.items.length} lines`, ...getNotices()];
    },
    told: ['6 lines', 'refilled', 'Foley Zip Hoodie - Black: withdrawn'],
    holds: [1, 0],
  },
  {
    name: 'what an expired bag gets back only in part is not told as left out, beside what has sold out',
    before: 3,
    async play() {
      await press(addHoodie);
      const refill = await expire();
      await services.setValue('stock', { [TOTE]: 2, [HOODIE]: 0 });
      await press(refill);
      return getNotices();
    },
    told: ['notEnoughStock', 'refilled', 'Foley Zip Hoodie - Black: soldOut'],
    holds: [2, 0],
  },
  {
    name: '"+" and "Remove" in an expired bag tell that it is gone, and put nothing into the next one',
    before: 1,
    async play() {
      await services.setValue('expiredCarts', [getBag()?.id]);
      const told = await Promise.all([5, 0].map((quantity) => press(() => setQuantity(quantity))));
      return [...told, await press(addTote)];
    },
    told: [IS_GONE, IS_GONE, 'done'],
    holds: [1, 0],
  },
  {
    name: 'a first piece that was paid for doesn’t come back with an older request for it',
    before: 0,
    async play() {
      time.delayNext('cartApiObjectCreate', { there: 20 });
      const told = await press(addTote);
      await endBag();
      await wait(20);
      return [told];
    },
    told: ['done'],
    holds: [0, 0],
  },
  {
    name: 'a piece that was paid for doesn’t come back beside another one, though its first request lands then',
    before: 0,
    async play() {
      time.delayNext('cartApiObjectCreate', { there: 12 });
      const told = await press(addTote);
      await endBag();
      await wait(7);
      time.delayNext('cartApiObjectCreate', { there: 2 });
      return [told, await press(addHoodie), await countRequests('cartApiLinesRemove')];
    },
    told: ['done', 'done', 'cartApiLinesRemove: 0'],
    holds: [0, 1],
  },
  {
    name: 'what was paid for while the bag was read doesn’t come into the next one',
    before: 2,
    async play() {
      time.delayNext('cartApiObjectById', { back: 3 });
      void fetchCart(dispatch);
      await wait(0.5);
      await endBag();
      time.delayNext('cartApiObjectCreate', { back: 4 });
      return [await press(addTote), await countRequests('cartApiObjectCreate')];
    },
    told: ['done', 'cartApiObjectCreate: 2'],
    holds: [1, 0],
  },
  {
    name: 'what was added while a late piece was taken out doesn’t come back after the payment',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addHoodie);
      time.delayNext('cartApiLinesUpdate', { back: 2 });
      await wait(8);
      const second = await press(addHoodie);
      await endBag();
      return [told, second, await press(addHoodie)];
    },
    told: ['done', 'done', 'done'],
    holds: [0, 1],
  },
  {
    name: 'what somebody has pressed before they sign out gets into no later bag',
    before: 1,
    async play() {
      time.delayRequests(6);
      const pressed = startPress(addTote);
      await wait(1);
      time.delayRequests(0);
      await time.finish(logout(dispatch));
      await time.finish(pressed);
      return [await press(addHoodie)];
    },
    told: ['done'],
    holds: [0, 1],
  },
  {
    name: 'a bag that is coming back as somebody signs out gets into no later bag',
    before: 1,
    async play() {
      for (const handle of [HOODIE, ...MORE]) await press(() => getProduct(handle).add());
      const refill = await expire();
      await setLimit(HOODIE, 0);
      time.delayAnswers(1);
      const refilled = startPress(refill);
      await wait(6);
      time.delayAnswers(0);
      await time.finish(logout(dispatch));
      await time.finish(refilled);
      await wait(30);
      await press(() => getProduct(MORE[0]).add());
      return [`${getBag()?.items.length} line`];
    },
    told: ['1 line'],
    holds: [0, 0],
  },
  {
    name: 'an expired bag comes back with all pieces that the limit allows, though half of a line got no answer',
    before: 4,
    async play() {
      const refill = await expire();
      await press(addHoodie);
      await setLimit(TOTE, 3);
      for (const back of [0, 28, 28, 28, 28]) {
        for (const match of ['cartApiLinesAdd', 'cartApiObjectById']) time.delayNext(match, { back });
      }
      await press(refill);
      await wait(60);
      await press(refill);
      return getNotices();
    },
    told: ['refilled', 'Cove Tote - Olive: leftOut'],
    holds: [3, 1],
  },
  {
    name: 'a notice leads back to an expired bag, though the addition that finds it expired fails',
    before: 1,
    async play() {
      await services.setValue('expiredCarts', [getBag()?.id]);
      await services.intercept({
        service: 'storefront',
        match: 'cartApiObjectCreate',
        body: {},
        status: 400,
      });
      const told = await press(addHoodie);
      await wait(2);
      await services.reset();
      return [told, ...getNotices()];
    },
    told: [expect.stringMatching('get through'), 'gone'],
    holds: [0, 0],
  },
]);
