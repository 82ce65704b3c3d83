import { NO_RESPONSE } from '@tests/harness/simulatePresses';
import { getBag, getNotices, HAS_CHANGED, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { setBagId } from '@/commerce/storefront/cart/ownBag';
import { clearAllStoredBags } from '@/commerce/storefront/cart/storedBags';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';

/* The bag is refetched during or after a press, and has changed on another device. Both changes are kept. */

const {
  addOnOtherDevice,
  addHoodie,
  addTote,
  queryShop,
  checkOut,
  finishAll,
  refreshBag,
  press,
  pressUntilTimeout,
  services,
  setOnOtherDevice,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag();

testCases([
  {
    name: 'a product that is removed on another device is not restored by the late response to an older addition',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { responseSeconds: 8 });
      const messages = await press(addHoodie);
      await setOnOtherDevice(HOODIE, 0);
      refreshBag();
      return [messages];
    },
    messages: ['done'],
    quantities: [1, 0],
  },
  {
    name: 'a queued addition is added to one from another device',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { responseSeconds: 2 });
      const first = startPress(addHoodie);
      await wait(1);
      const second = startPress(addTote);
      await setOnOtherDevice(TOTE, 2);
      refreshBag();
      return finishAll(first, second);
    },
    messages: ['done', 'done'],
    quantities: [3, 1],
  },
  {
    name: 'a pending addition is made only once, even if the bag is refetched',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { responseSeconds: 3 });
      const messages = startPress(addHoodie);
      await wait(1);
      refreshBag();
      return finishAll(messages);
    },
    messages: ['done'],
    quantities: [1, 1],
  },
  {
    name: 'an addition that timed out still adds one item after a change on another device',
    initialTotes: 1,
    async play() {
      const messages = await pressUntilTimeout(addHoodie);
      refreshBag();
      return [messages, await press(addHoodie)];
    },
    messages: [NO_RESPONSE, 'done'],
    quantities: [1, 1],
  },
  {
    name: 'items added on another device after an addition timed out are kept',
    initialTotes: 1,
    async play() {
      time.delayResponses(28);
      const messages = await press(addHoodie);
      time.delayResponses(0);
      await addOnOtherDevice(HOODIE, 2);
      refreshBag();
      return [messages];
    },
    messages: [NO_RESPONSE],
    quantities: [1, 3],
  },
  {
    name: 'a late addition is kept, even if something else has changed',
    initialTotes: 1,
    async play() {
      time.delayRequests(15);
      const messages = await press(addHoodie);
      time.delayRequests(0);
      refreshBag();
      return [messages];
    },
    messages: [NO_RESPONSE],
    quantities: [1, 1],
  },
  {
    name: 'a sold-out item from another device is reported before the checkout opens',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiObjectById', { responseSeconds: 2 });
      await addOnOtherDevice(HOODIE, 1);
      refreshBag();
      await services.setValue('stock', { [HOODIE]: 0 });
      return [await press(checkOut), ...getNotices()];
    },
    messages: [HAS_CHANGED, 'Foley Zip Hoodie - Black: soldOut'],
    quantities: [1, 0],
  },
  {
    name: 'an addition fetches the bag only once before it is sent',
    initialTotes: 1,
    async play() {
      refreshBag();
      time.delayResponses(4.8);
      const messages = await press(addHoodie);
      time.delayResponses(0);
      return [messages];
    },
    messages: ['done'],
    quantities: [1, 1],
  },
  {
    name: 'a "+" in a replaced bag is not reported as successful',
    initialTotes: 1,
    async play() {
      const { cartCreate } = await queryShop('mutation create { cartCreate(input: {}) { cart { id } } }');
      await setBagId(cartCreate.cart.id);
      return [await press(() => setQuantity(3))];
    },
    messages: [expect.stringMatching('get through')],
    quantities: [0, 0],
  },
  {
    name: 'a bag whose id was removed from the device opens no checkout',
    initialTotes: 1,
    async play() {
      await services.setValue('expiredCarts', [getBag()?.id]);
      await clearAllStoredBags();
      return [await press(async () => (await prepareCheckout())?.webviewCheckoutUrl ?? 'no checkout')];
    },
    messages: ['no checkout'],
    quantities: [0, 0],
  },
  {
    name: 'changes on another device don’t duplicate an addition',
    initialTotes: 1,
    async play() {
      time.delayResponses(0.3);
      const messages = startPress(addTote);
      await wait(0.1);
      refreshBag();
      await wait(0.4);
      refreshBag();
      return finishAll(messages);
    },
    messages: ['done'],
    quantities: [2, 0],
  },
  {
    name: 'an addition whose response is lost is made only once, even if the bag is refetched',
    initialTotes: 1,
    async play() {
      await services.intercept({
        service: 'storefront',
        match: 'cartApiLinesAdd',
        dropsResponse: true,
        times: 1,
      });
      const messages = startPress(addHoodie);
      await wait(0.5);
      refreshBag();
      return finishAll(messages);
    },
    messages: ['done'],
    quantities: [1, 1],
  },
]);
