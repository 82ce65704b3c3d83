import { setDefaults } from '@platform/vendors/remoteConfig';
import { NO_ANSWER } from '@tests/harness/pressInAppTime';
import { getBag, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { fetchCart, updateCartItemQty } from '@/customer/cart/cart';
import { requireChange } from '@/customer/cart/requireChange';
import { store } from '@/state/store';

/** Requests that change the bag only after their press has ended: the bag is repaired, and newer presses count. */

/** A product that only the app may buy. */
const PROVEN = 'halden-runner-last-light-plum';
const {
  addElsewhere,
  addHoodie,
  addTote,
  checkOut,
  getProduct,
  press,
  refuseNext,
  services,
  setQuantity,
  testCases,
  time,
  wait,
} = testBag(PROVEN);
const addProven = () => getProduct(PROVEN).add();
const { dispatch } = store;

/** Adds a hoodie by a second request; the first one has just landed, too, and the bag is being read. */
async function landLate(): Promise<string> {
  time.delayNext('cartApiLinesAdd', { there: 12 });
  const pressedAt = performance.now();
  const told = await press(addHoodie);
  time.delayAnswers(0.3);
  await wait(12.2 - (performance.now() - pressedAt) / 1000);
  return told;
}

testCases([
  {
    name: 'a piece that lands late doesn’t stay because "Checkout" reads the bag meanwhile',
    before: 1,
    play: async () => [await landLate(), await press(checkOut)],
    told: ['done', 'opens at $275.00'],
    holds: [1, 1],
  },
  {
    name: 'a piece that lands late doesn’t stay because another one is added meanwhile',
    before: 1,
    play: async () => [await landLate(), await press(addHoodie)],
    told: ['done', 'done'],
    holds: [1, 2],
  },
  {
    name: 'a late "+" is on show beside a newer addition',
    before: 1,
    async play() {
      time.delayRequests(12);
      const plus = await press(() => setQuantity(2));
      time.delayRequests(0);
      await wait(1);
      time.delayNext('cartApiLinesAdd', { back: 6 });
      return [plus, await press(addHoodie)];
    },
    told: [NO_ANSWER, 'done'],
    holds: [2, 1],
  },
  {
    name: '"+" is made while its line is repaired after a late "−"',
    before: 3,
    async play() {
      time.delayNext('cartApiLinesUpdate', { there: 12 });
      const told = [await press(() => setQuantity(2)), await press(() => setQuantity(3))];
      time.delayAnswers(0.3);
      await wait(7.6);
      time.delayNext('cartApiLinesUpdate', { back: 4 });
      await wait(1);
      return [...told, await press(() => setQuantity(4))];
    },
    told: ['done', 'done', 'done'],
    holds: [4, 0],
  },
  {
    name: 'a piece that is added while a late one is taken out stays, though the removal is late, too',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addHoodie);
      time.delayNext('cartApiLinesUpdate', { there: 6 });
      await wait(8);
      return [told, await press(addHoodie)];
    },
    told: ['done', 'done'],
    holds: [1, 2],
  },
  {
    name: 'a late piece is taken out after the next press, though the bag could not be read as it landed',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addHoodie);
      await services.order({ service: 'storefront', match: 'cartApiObjectById', drop: true });
      await wait(8);
      await services.reset();
      return [told, await press(addTote)];
    },
    told: ['done', 'done'],
    holds: [2, 1],
  },
  {
    name: 'a piece that lands late is taken out, though a "Remove" fails meanwhile',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 10 });
      const told = await press(addHoodie);
      await wait(4);
      await services.order({ service: 'storefront', match: 'cartApiLinesRemove', drop: true });
      const removal = await press(() => setQuantity(0));
      await services.reset();
      return [told, removal];
    },
    told: ['done', expect.stringMatching('get through')],
    holds: [1, 1],
  },
  {
    name: 'a piece that lands late is taken out once the connection is back',
    before: 1,
    async play() {
      const told = await landLate();
      await services.order({ service: 'storefront', drop: true });
      await wait(20);
      await services.reset();
      await press(() => fetchCart(dispatch));
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'the repair of a late piece is not retried on and on while the shop can’t make it',
    before: 1,
    async play() {
      const told = await landLate();
      await services.order({ service: 'storefront', match: 'cartApiLinesUpdate', status: 503, body: {} });
      const { length } = await services.received();
      await wait(60);
      const asked = (await services.received()).length - length;
      await services.reset();
      return [told, asked > 8 ? `${asked} requests` : 'few requests', await press(addHoodie)];
    },
    told: ['done', 'few requests', 'done'],
    holds: [1, 2],
  },
  {
    name: 'a late addition of a product that needs proof lands in one line with the next one, whose proof is newer',
    before: 1,
    async play() {
      await setDefaults({ browser_attestation_hours: '-1' });
      time.delayNext('cartApiLinesAdd', { there: 9 });
      await press(addProven);
      await setDefaults({ browser_attestation_hours: '-1', browser_attestation: 'newer' });
      await press(addProven);
      await wait(30);
      await setDefaults({});
      return [`${getBag()?.items.map(({ quantity }) => quantity)}`];
    },
    told: ['2,1'],
    holds: [1, 0],
  },
  {
    name: 'a piece that lands late is taken out, though the shop refuses that once',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addHoodie);
      await refuseNext('cartLinesUpdate', 'Busy.');
      await wait(20);
      await press(() => fetchCart(dispatch));
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'a repair for which there are too few pieces is on show',
    before: 3,
    async play() {
      time.delayNext('cartApiLinesUpdate', { there: 12 });
      const told = [await press(() => setQuantity(1)), await press(() => setQuantity(4))];
      await services.setValue('stock', { [TOTE]: 3 });
      return told;
    },
    told: ['done', 'done'],
    holds: [3, 0],
  },
  {
    name: 'a "+" stays, though its line was one of two that differ only in their proofs',
    before: 1,
    async play() {
      const { variantId } = getProduct(HOODIE);
      for (const value of ['one', 'two'])
        await addElsewhere(HOODIE, 1, [{ key: ENTRY_CHECKOUT_TOKEN_KEY, value }]);
      await press(() => fetchCart(dispatch));
      const [one, two] = getBag()?.items.filter(({ productId }) => productId === variantId) ?? [];
      const set = (line: typeof one, quantity: number) =>
        press(() => requireChange(updateCartItemQty(dispatch, line?.id ?? '', quantity)));
      time.delayNext('cartApiLinesUpdate', { back: 25 });
      return [await set(one, 2), await set(two, 0), await set(one, 3)];
    },
    told: ['done', 'done', 'done'],
    holds: [1, 3],
  },
]);
