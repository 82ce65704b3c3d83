import { NO_RESPONSE } from '@tests/harness/pressInAppTime';
import { getBag, getNotices, HAS_CHANGED, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { setBagId } from '@/commerce/storefront/cart/ownBag';
import { clearAllSlots } from '@/commerce/storefront/cart/storedBags';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { store } from '@/state/store';

/*
 * The bag is changed elsewhere, and the app notices it indirectly, by a product's price for example: both changes stay.
 */

const {
  addElsewhere,
  addHoodie,
  addTote,
  askShop,
  checkOut,
  finishAll,
  noticeChange,
  press,
  pressInVain,
  services,
  setElsewhere,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag();

testCases([
  {
    name: 'a product that is removed elsewhere doesn’t come back with the late answer to an older addition',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 8 });
      const told = await press(addHoodie);
      await setElsewhere(HOODIE, 0);
      noticeChange();
      return [told];
    },
    told: ['done'],
    holds: [1, 0],
  },
  {
    name: 'a queued addition counts beside one that was made elsewhere',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 2 });
      const first = startPress(addHoodie);
      await wait(1);
      const second = startPress(addTote);
      await setElsewhere(TOTE, 2);
      noticeChange();
      return finishAll(first, second);
    },
    told: ['done', 'done'],
    holds: [3, 1],
  },
  {
    name: 'an addition that is on its way comes once, though the bag is read meanwhile',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 3 });
      const told = startPress(addHoodie);
      await wait(1);
      noticeChange();
      return finishAll(told);
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'an addition without an answer still means one piece after a change elsewhere',
    before: 1,
    async play() {
      const told = await pressInVain(addHoodie);
      noticeChange();
      return [told, await press(addHoodie)];
    },
    told: [NO_RESPONSE, 'done'],
    holds: [1, 1],
  },
  {
    name: 'what is added elsewhere after an addition without an answer stays',
    before: 1,
    async play() {
      time.delayAnswers(28);
      const told = await press(addHoodie);
      time.delayAnswers(0);
      await addElsewhere(HOODIE, 2);
      noticeChange();
      return [told];
    },
    told: [NO_RESPONSE],
    holds: [1, 3],
  },
  {
    name: 'an addition that lands late stays, though something else has changed',
    before: 1,
    async play() {
      time.delayRequests(15);
      const told = await press(addHoodie);
      time.delayRequests(0);
      noticeChange();
      return [told];
    },
    told: [NO_RESPONSE],
    holds: [1, 1],
  },
  {
    name: 'what was added elsewhere is told before the checkout opens, if it has sold out',
    before: 1,
    async play() {
      time.delayNext('cartApiObjectById', { back: 2 });
      await addElsewhere(HOODIE, 1);
      noticeChange();
      await services.setValue('stock', { [HOODIE]: 0 });
      return [await press(checkOut), ...getNotices()];
    },
    told: [HAS_CHANGED, 'Foley Zip Hoodie - Black: soldOut'],
    holds: [1, 0],
  },
  {
    name: 'an addition reads the bag only once before it is sent',
    before: 1,
    async play() {
      noticeChange();
      time.delayAnswers(4.8);
      const told = await press(addHoodie);
      time.delayAnswers(0);
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: '"+" in a bag that was replaced is not told as done',
    before: 1,
    async play() {
      const { cartCreate } = await askShop('mutation create { cartCreate(input: {}) { cart { id } } }');
      await setBagId(cartCreate.cart.id);
      return [await press(() => setQuantity(3))];
    },
    told: [expect.stringMatching('get through')],
    holds: [0, 0],
  },
  {
    name: 'a bag that the device has forgotten opens no checkout',
    before: 1,
    async play() {
      await services.setValue('expiredCarts', [getBag()?.id]);
      await clearAllSlots();
      return [await press(async () => (await prepareCheckout(store))?.webviewCheckoutUrl ?? 'no checkout')];
    },
    told: ['no checkout'],
    holds: [0, 0],
  },
  {
    name: 'changes elsewhere don’t make an addition count twice',
    before: 1,
    async play() {
      time.delayAnswers(0.3);
      const told = startPress(addTote);
      await wait(0.1);
      noticeChange();
      await wait(0.4);
      noticeChange();
      return finishAll(told);
    },
    told: ['done'],
    holds: [2, 0],
  },
  {
    name: 'an addition whose answer is lost is made once, though the bag is read meanwhile',
    before: 1,
    async play() {
      await services.intercept({ service: 'storefront', match: 'cartApiLinesAdd', lose: true, times: 1 });
      const told = startPress(addHoodie);
      await wait(0.5);
      noticeChange();
      return finishAll(told);
    },
    told: ['done'],
    holds: [1, 1],
  },
]);
