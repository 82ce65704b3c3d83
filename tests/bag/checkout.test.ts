import { setDefaults } from '@platform/vendors/remoteConfig';
import { chooseCountry, NO_ANSWER } from '@tests/harness/pressInAppTime';
import { getBag, getNotices, HAS_CHANGED, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { dismissCartNotices, fetchCart } from '@/customer/cart/cart';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { store } from '@/state/store';

/** "Checkout" opens with the bag and the prices of now, and first tells what the shopper has not seen. */

/** A product that only the app may buy. */
const PROVEN = 'halden-runner-last-light-plum';
const {
  addHoodie,
  addTote,
  checkOut,
  finishAll,
  getProduct,
  press,
  pressInVain,
  services,
  setElsewhere,
  setLimit,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag(PROVEN);
const { dispatch } = store;

const IS_DEARER = expect.stringMatching('costs more now');
const raisePrice = () => services.setValue('prices', { [TOTE]: 4000 });

function getSubtotal(): string {
  const { currencyCode, value } = getBag()?.subtotal ?? {};
  return `${value} ${currencyCode}`;
}

afterEach(() => time.finish(chooseCountry('US')));

testCases([
  {
    name: '"Checkout" opens beside a "+" that hangs',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      return [await press(() => setQuantity(2)), await press(checkOut)];
    },
    told: ['done', 'opens at $270.00'],
    holds: [2, 0],
  },
  {
    name: '"Checkout" opens though one of its own requests hangs',
    before: 1,
    async play() {
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 28 });
      return [await press(checkOut)];
    },
    told: ['opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: '"Checkout" opens, though an older one fails meanwhile',
    before: 1,
    async play() {
      for (let place = 0; place < 3; place += 1) time.delayNext('cartApiBuyerIdentityUpdate', { there: 12 });
      const told = await press(checkOut);
      await wait(1);
      await services.order({ service: 'storefront', match: 'cartApi', status: 400, body: {}, times: 2 });
      time.delayNext('cartApiBuyerIdentityUpdate', { there: 4 });
      return [told, await press(checkOut)];
    },
    told: [NO_ANSWER, 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'without a connection, "Checkout" tells no later than the "+" that it waits for',
    before: 1,
    async play() {
      await services.order({ service: 'storefront', drop: true });
      const plus = startPress(() => setQuantity(2));
      await wait(1);
      const told = await finishAll(plus, startPress(checkOut));
      await services.reset();
      return told;
    },
    told: [NO_ANSWER, expect.stringMatching(/There is no answer.*again\.$/)],
    holds: [1, 0],
  },
  {
    name: 'a bag that is read for something else doesn’t make "Checkout" read it again',
    before: 1,
    async play() {
      for (let place = 0; place < 3; place += 1) time.delayNext('cartApiBuyerIdentityUpdate', { back: 4 });
      const opening = startPress(checkOut);
      for (let place = 0; place < 2; place += 1) {
        await wait(3);
        await time.finish(fetchCart(dispatch));
      }
      return [await time.finish(opening)];
    },
    told: ['opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'what is added while "Checkout" reads the bag is among what it says to sell',
    before: 1,
    async play() {
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 2 });
      const count = startPress(async () => `${(await prepareCheckout(store))?.itemCount} pieces`);
      await wait(1);
      time.delayNext('cartApiLinesAdd', { back: 2 });
      return finishAll(count, startPress(addHoodie));
    },
    told: ['2 pieces', 'done'],
    holds: [1, 1],
  },
  {
    name: '"+" that is made after it had no answer is told before the checkout opens',
    before: 1,
    async play() {
      time.delayRequests(11);
      time.delayAnswers(5);
      const plus = await press(() => setQuantity(3));
      time.delayRequests(0);
      time.delayAnswers(0);
      await wait(1.5);
      return [plus, await press(checkOut), await press(checkOut)];
    },
    told: [NO_ANSWER, HAS_CHANGED, 'opens at $405.00'],
    holds: [3, 0],
  },
  {
    name: 'a "+" that is refused while "Checkout" reads the bag is told before the checkout opens',
    before: 1,
    async play() {
      await setLimit(TOTE, 1);
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 28 });
      const opened = startPress(checkOut);
      await wait(1);
      return finishAll(
        opened,
        startPress(() => setQuantity(2)),
      );
    },
    told: ['Only 1.', 'Only 1.'],
    holds: [1, 0],
  },
  {
    name: 'pieces that nobody has seen are told first, though more is added while "Checkout" reads the bag',
    before: 1,
    async play() {
      await setElsewhere(TOTE, 5);
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 3 });
      const opened = startPress(checkOut);
      await wait(1);
      return finishAll(opened, startPress(addHoodie));
    },
    told: [HAS_CHANGED, 'done'],
    holds: [5, 1],
  },
  {
    name: 'a price that has risen is told, though a late answer has shown it',
    before: 1,
    async play() {
      await raisePrice();
      const first = await pressInVain(checkOut);
      await wait(3);
      return [first, await press(checkOut), await press(checkOut)];
    },
    told: [NO_ANSWER, IS_DEARER, 'opens at $4,000.00'],
    holds: [1, 0],
  },
  {
    name: 'a price that rises after a "+" is told before the checkout opens, though an older "Checkout" was answered late',
    before: 1,
    async play() {
      const first = await pressInVain(checkOut);
      await wait(3);
      const plus = await press(() => setQuantity(2));
      await wait(2);
      await raisePrice();
      return [first, plus, await press(checkOut)];
    },
    told: [NO_ANSWER, 'done', IS_DEARER],
    holds: [2, 0],
  },
  {
    name: 'the late answer to one "Checkout" doesn’t serve the next',
    before: 1,
    async play() {
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 8 });
      const first = await press(checkOut);
      await raisePrice();
      await wait(4);
      return [first, await press(checkOut)];
    },
    told: ['opens at $135.00', IS_DEARER],
    holds: [1, 0],
  },
  {
    name: 'an answer that was requested before a "+" that hangs doesn’t serve "Checkout"',
    before: 1,
    async play() {
      const first = await pressInVain(checkOut);
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      return [first, await press(() => setQuantity(2)), await press(checkOut)];
    },
    told: [NO_ANSWER, 'done', 'opens at $270.00'],
    holds: [2, 0],
  },
  {
    name: 'a "+" that the bag has shown is not lost because "Checkout" gets an answer that was requested earlier',
    before: 1,
    async play() {
      const first = await pressInVain(checkOut);
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      const plus = startPress(() => setQuantity(2));
      await wait(0.5);
      await time.finish(fetchCart(dispatch));
      await wait(6);
      return [first, await plus, await press(checkOut)];
    },
    told: [NO_ANSWER, 'done', 'opens at $270.00'],
    holds: [2, 0],
  },
  {
    name: 'the morning after a "Checkout" without an answer, the next one reads the bag again',
    before: 1,
    async play() {
      const first = await pressInVain(checkOut);
      await wait(5);
      // A phone that sleeps stops the app's own clock.
      jest.setSystemTime(Date.now() + 8 * 3_600_000);
      await raisePrice();
      return [first, await press(checkOut)];
    },
    told: [NO_ANSWER, IS_DEARER],
    holds: [1, 0],
  },
  {
    name: 'what sells out after an addition without an answer is told before the checkout opens',
    before: 1,
    async play() {
      const told = await pressInVain(addHoodie);
      await services.setValue('stock', { [HOODIE]: 0 });
      return [told, await press(checkOut), ...getNotices(), await press(checkOut)];
    },
    told: [NO_ANSWER, HAS_CHANGED, 'Foley Zip Hoodie - Black: soldOut', 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'a withdrawn product is told before the checkout opens, though its removal hangs',
    before: 1,
    async play() {
      await press(addHoodie);
      await services.setValue('withdrawn', [HOODIE]);
      time.delayNext('cartApiLinesRemove', { back: 28 });
      return [await press(checkOut), ...getNotices(), await press(checkOut)];
    },
    told: [HAS_CHANGED, 'Foley Zip Hoodie - Black: withdrawn', 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'on a slow connection, a withdrawn product is told once, though it is found twice',
    before: 1,
    async play() {
      await press(addHoodie);
      await services.setValue('withdrawn', [HOODIE]);
      time.delayAnswers(3);
      const told = [await press(checkOut)];
      await wait(2);
      told.push(await press(checkOut), ...getNotices());
      dismissCartNotices(dispatch);
      await wait(2);
      told.push(await press(checkOut));
      time.delayAnswers(0);
      return told;
    },
    told: [NO_ANSWER, HAS_CHANGED, 'Foley Zip Hoodie - Black: withdrawn', 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'a product that is withdrawn while its proof is renewed is told by its name',
    before: 1,
    async play() {
      // Each proof has expired by the next press.
      await setDefaults({ browser_attestation_hours: '-1' });
      await press(() => getProduct(PROVEN).add());
      await setDefaults({ browser_attestation: 'newer' });
      time.delayNext('cartApiLinesUpdate', { there: 2 });
      const opening = startPress(checkOut);
      await wait(1);
      await services.setValue('withdrawn', [PROVEN]);
      const told = [await time.finish(opening), ...getNotices(), await press(checkOut)];
      await setDefaults({});
      return told;
    },
    told: [HAS_CHANGED, 'Halden Runner Last Light - Plum: withdrawn', 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'a checkout in dollars is told first, if neither the bag nor the country has them',
    before: 1,
    async play() {
      await time.finish(chooseCountry('JP'));
      await wait(5);
      time.delayNext('cartApiObjectById', { back: 5 });
      await time.finish(chooseCountry('FR'));
      return [await press(checkOut), await press(checkOut)];
    },
    told: [HAS_CHANGED, 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: '"Checkout" opens with the prices of the country that was chosen after one without an answer',
    before: 1,
    async play() {
      time.delayRequests(12);
      const first = await press(checkOut);
      time.delayRequests(0);
      await time.finish(chooseCountry('CA'));
      await wait(3);
      return [first, await press(checkOut)];
    },
    told: [NO_ANSWER, expect.stringMatching('opens at CA\\$')],
    holds: [1, 0],
  },
  {
    name: 'a first piece has the prices of the country that was chosen before it was pressed',
    before: 0,
    async play() {
      time.delayNext('cartApiObjectCreate', { there: 12 });
      const told = await finishAll(
        startPress(addTote),
        startPress(() => chooseCountry('CA'), 1),
        startPress(addHoodie, 2),
      );
      await wait(30);
      return [...told, getSubtotal(), await press(checkOut), getSubtotal()];
    },
    told: ['done', 'done', 'done', '370 CAD', 'opens at CA$370.00', '370 CAD'],
    holds: [1, 1],
  },
]);
