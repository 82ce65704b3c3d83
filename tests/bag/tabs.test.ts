import * as tabs from '@platform/device/tabs';
import { focusManager } from '@tanstack/react-query';
import { NO_ANSWER } from '@tests/harness/pressInAppTime';
import { getBag, getNotices, HAS_CHANGED, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { noteSeen } from '@/commerce/storefront/cart/bagCache';
import { setBagId } from '@/commerce/storefront/cart/ownBag';
import { fetchCart } from '@/customer/cart/cart';
import { store } from '@/state/store';

/** The bag in several tabs: what was done in the others stays, and none of them keeps the others waiting. */

const {
  addElsewhere,
  addHoodie,
  addTote,
  askShop,
  checkOut,
  finishAll,
  followChange,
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

async function setInOtherTab(handle: string, quantity: number): Promise<void> {
  await setElsewhere(handle, quantity);
  followChange(handle);
}

async function addInOtherTab(handle: string, quantity: number): Promise<void> {
  await addElsewhere(handle, quantity);
  followChange(handle);
}

/** Gives the browser a lock for which tabs take turns. */
const setLock = (request: (name: string, task: () => Promise<unknown>) => Promise<unknown>) =>
  Object.assign(navigator, { locks: { query: async () => ({}), request } });

afterEach(() => {
  Reflect.deleteProperty(navigator, 'locks');
});

testCases([
  ...[{ back: 8 }, { there: 12 }].map((late) => ({
    name: `a product that is removed in another tab doesn’t come back with an older addition: ${JSON.stringify(late)}`,
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', late);
      const told = await press(addHoodie);
      await setInOtherTab(HOODIE, 0);
      return [told];
    },
    told: ['done'],
    holds: [1, 0],
  })),
  {
    name: 'what another tab has removed doesn’t come back with the next addition, though a late piece was taken out before',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addHoodie);
      time.delayNext('cartApiLinesUpdate', { back: 2 });
      await wait(8);
      const second = await press(addHoodie);
      await wait(30);
      await setInOtherTab(HOODIE, 0);
      await wait(5);
      return [told, second, await press(addHoodie)];
    },
    told: ['done', 'done', 'done'],
    holds: [1, 1],
  },
  {
    name: 'a queued addition counts beside one in another tab',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 2 });
      const first = startPress(addHoodie);
      await wait(1);
      const second = startPress(addTote);
      await setInOtherTab(TOTE, 2);
      return finishAll(first, second);
    },
    told: ['done', 'done'],
    holds: [3, 1],
  },
  {
    name: 'an addition that is on its way comes once, though another tab has asked for the same product',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 3 });
      const told = startPress(addHoodie);
      await wait(1);
      followChange(HOODIE);
      return finishAll(told);
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'an addition without an answer still means one piece after a change in another tab',
    before: 1,
    async play() {
      const told = await pressInVain(addHoodie);
      followChange(HOODIE);
      return [told, await press(addHoodie)];
    },
    told: [NO_ANSWER, 'done'],
    holds: [1, 1],
  },
  {
    name: 'what another tab adds after an addition without an answer stays',
    before: 1,
    async play() {
      time.delayAnswers(28);
      const told = await press(addHoodie);
      time.delayAnswers(0);
      await addInOtherTab(HOODIE, 2);
      return [told];
    },
    told: [NO_ANSWER],
    holds: [1, 3],
  },
  {
    name: 'a second piece that lands late is taken out, though another tab has changed something else',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addHoodie);
      time.delayNext('cartApiObjectById', { there: 10 });
      followChange(TOTE);
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'an addition that lands late stays, though another tab has changed something else',
    before: 1,
    async play() {
      time.delayRequests(15);
      const told = await press(addHoodie);
      time.delayRequests(0);
      followChange(TOTE);
      return [told];
    },
    told: [NO_ANSWER],
    holds: [1, 1],
  },
  {
    name: 'a piece that lands late doesn’t stay because the shopper has gone on in another tab',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addHoodie);
      focusManager.setFocused(false);
      followChange(TOTE);
      await wait(15);
      focusManager.setFocused(true);
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'what another tab has added is told before the checkout opens, if it has sold out',
    before: 1,
    async play() {
      time.delayNext('cartApiObjectById', { back: 2 });
      await addInOtherTab(HOODIE, 1);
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
      followChange(TOTE);
      time.delayAnswers(4.8);
      const told = await press(addHoodie);
      time.delayAnswers(0);
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: '"+" in a bag that another tab has replaced is not told as done',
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
    name: 'presses go on after a lock that the browser has refused',
    before: 1,
    async play() {
      const request = jest.fn((_name: string, task: () => Promise<unknown>) => task());
      request.mockRejectedValueOnce(new Error('InvalidStateError'));
      setLock(request);
      return [await press(addHoodie), await press(addHoodie)];
    },
    told: ['done', 'done'],
    holds: [1, 2],
  },
  {
    name: 'the other tabs may change the bag once a press has timed out',
    before: 1,
    async play() {
      let held = 0;
      setLock((_name, task) => {
        held += 1;
        return task().finally(() => {
          held -= 1;
        });
      });
      time.delayAnswers(28);
      const told = await press(addTote);
      time.delayAnswers(0);
      await wait(0.1);
      return [told, `${held} locks`];
    },
    told: [NO_ANSWER, '0 locks'],
    holds: [2, 0],
  },
  {
    name: 'the other tabs are notified when a press ends, and when the request that it has left behind does',
    before: 1,
    async play() {
      const notify = jest.spyOn(tabs, 'notifyTabs');
      time.delayNext('cartApiLinesAdd', { back: 8 });
      await press(addHoodie);
      const atEnd = notify.mock.calls.length;
      await wait(10);
      const inAll = notify.mock.calls.length;
      notify.mockRestore();
      return [`notified ${atEnd}, then ${inAll} times`];
    },
    told: ['notified 1, then 2 times'],
    holds: [1, 1],
  },
  {
    name: 'another tab’s notices don’t make an addition count twice',
    before: 1,
    async play() {
      time.delayAnswers(0.3);
      const told = startPress(addTote);
      await wait(0.1);
      followChange(TOTE);
      await wait(0.4);
      followChange(TOTE);
      return finishAll(told);
    },
    told: ['done'],
    holds: [2, 0],
  },
  {
    name: 'an addition whose answer is lost is made once, though another tab changes its line meanwhile',
    before: 1,
    async play() {
      await services.order({ service: 'storefront', match: 'cartApiLinesAdd', lose: true, times: 1 });
      const told = startPress(addHoodie);
      await wait(0.5);
      followChange(HOODIE);
      return finishAll(told);
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'what another tab adds while a late piece is taken out stays',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addHoodie);
      time.delayNext('cartApiLinesUpdate', { back: 3 });
      await wait(9);
      await addInOtherTab(HOODIE, 1);
      return [told];
    },
    told: ['done'],
    holds: [1, 2],
  },
  {
    name: 'an addition that has waited for another tab in vain is made when it is pressed again, though one before it got no answer',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 28 });
      for (const back of [28, 28]) time.delayNext('cartApiObjectById', { back });
      const first = await press(addHoodie);
      await press(() => fetchCart(store.dispatch));
      noteSeen(getBag()?.data);
      let free = () => {};
      const held = new Promise<void>((resolve) => {
        free = resolve;
      });
      setLock((_name, task) => held.then(task));
      const second = startPress(addHoodie);
      await wait(1);
      await press(() => fetchCart(store.dispatch));
      const told = await time.finish(second);
      free();
      await wait(1);
      return [first, told, await press(addHoodie)];
    },
    told: [NO_ANSWER, NO_ANSWER, 'done'],
    holds: [1, 2],
  },
]);
