import { NO_RESPONSE, simulatePresses } from '@tests/harness/simulatePresses';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { queryClient } from '@/core/query/queryClient';
import { bagForPages } from './bagForPages';

const HANDLES = ['cove-tote-olive', 'foley-zip-hoodie-black'] as const;
const { getProduct, press, time } = simulatePresses(...HANDLES);

/** Presses a button of a page, which displays the error message if the bag refuses the product. */
const add = (index: number) =>
  press(() => {
    queryClient.clear();
    return bagForPages
      .addCartItem({ productId: HANDLES[index], variantId: getProduct(index).variantId })
      .catch((message) => Promise.reject(new ExplainedError(message)));
  });

test('times out after ten seconds in total, including the request for the product', async () => {
  time.delayResponses(6);
  const { seconds, message } = await add(0);
  expect(message).toEqual(NO_RESPONSE);
  expect(seconds).toBeLessThan(10.3);
});

test('adds a product to the bag while the request for another one hangs', async () => {
  time.delayNext(HANDLES[0], { requestSeconds: 25 });
  const hanging = bagForPages.addCartItem({ productId: HANDLES[0] }).catch(() => undefined);
  const { seconds, message } = await add(1);
  expect([message, seconds]).toEqual([undefined, expect.any(Number)]);
  expect(seconds).toBeLessThan(2);
  await time.finish(hanging);
});
