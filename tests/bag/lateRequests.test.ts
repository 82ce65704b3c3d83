import { NO_RESPONSE } from '@tests/harness/simulatePresses';
import { getBag, HOODIE, testBag } from '@tests/harness/testBag';
import { APP_CHECK_TOKEN_KEY } from '@/core/constants';
import { fetchCart, updateCartItemQty } from '@/customer/cart/cart';
import { getCartOrThrow } from '@/customer/cart/getCartOrThrow';

/* Requests or responses that are late: each change is made only once, and none is lost. */

const {
  addOnOtherDevice,
  addHoodie,
  checkOut,
  finishAll,
  getProduct,
  press,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag();

testCases([
  {
    name: 'an addition whose request hangs is made only once',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { requestSeconds: 12 });
      const messages = await press(addHoodie);
      await wait(8);
      return [messages, `${getBag()?.itemCount} pieces`, await press(checkOut)];
    },
    messages: ['done', '2 pieces', 'opens at $275.00'],
    quantities: [1, 1],
  },
  {
    name: 'an addition after opening the bag’s page is made only once, even if its response is late',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { requestSeconds: 2, responseSeconds: 8 });
      const messages = startPress(addHoodie);
      await wait(1);
      await press(fetchCart);
      return finishAll(messages);
    },
    messages: ['done'],
    quantities: [1, 1],
  },
  {
    name: 'a late "+" is displayed together with a newer addition',
    initialTotes: 1,
    async play() {
      time.delayRequests(12);
      const plus = await press(() => setQuantity(2));
      time.delayRequests(0);
      await wait(1);
      time.delayNext('cartApiLinesAdd', { responseSeconds: 6 });
      return [plus, await press(addHoodie)];
    },
    messages: [NO_RESPONSE, 'done'],
    quantities: [2, 1],
  },
  {
    name: 'a "+" succeeds while the bag is refetched after a late "−"',
    initialTotes: 3,
    async play() {
      time.delayNext('cartApiLinesUpdate', { requestSeconds: 12 });
      const messages = [await press(() => setQuantity(2)), await press(() => setQuantity(3))];
      time.delayResponses(0.3);
      await wait(7.6);
      time.delayNext('cartApiLinesUpdate', { responseSeconds: 4 });
      await wait(1);
      return [...messages, await press(() => setQuantity(4))];
    },
    messages: ['done', 'done', 'done'],
    quantities: [4, 0],
  },
  {
    name: 'a "+" is kept when two lines differ only in their App Check tokens',
    initialTotes: 1,
    async play() {
      const { variantId } = getProduct(HOODIE);
      for (const value of ['one', 'two'])
        await addOnOtherDevice(HOODIE, 1, [{ key: APP_CHECK_TOKEN_KEY, value }]);
      await press(fetchCart);
      const [one, two] = getBag()?.items.filter(({ productId }) => productId === variantId) ?? [];
      const set = (line: typeof one, quantity: number) =>
        press(() => getCartOrThrow(updateCartItemQty(line?.id ?? '', quantity)));
      time.delayNext('cartApiLinesUpdate', { responseSeconds: 25 });
      return [await set(one, 2), await set(two, 0), await set(one, 3)];
    },
    messages: ['done', 'done', 'done'],
    quantities: [1, 3],
  },
]);
