import { NO_RESPONSE } from '@tests/harness/simulatePresses';
import { testBag } from '@tests/harness/testBag';

/* Quick presses, also during a hanging request: each counts, without waiting for the previous response. */

const { addHoodie, addTote, checkOut, finishAll, press, setQuantity, startPress, testCases, time, wait } =
  testBag();

testCases([
  {
    name: 'three quick presses of "+" all count',
    initialTotes: 1,
    play: () => finishAll(...[2, 3, 4].map((quantity) => startPress(() => setQuantity(quantity)))),
    messages: ['done', 'done', 'done'],
    quantities: [4, 0],
  },
  {
    name: 'three quick additions all count',
    initialTotes: 0,
    play: () => finishAll(startPress(addTote), startPress(addHoodie), startPress(addTote)),
    messages: ['done', 'done', 'done'],
    quantities: [2, 1],
  },
  {
    name: 'an addition right after a "+" counts',
    initialTotes: 1,
    play: () =>
      finishAll(
        startPress(() => setQuantity(3)),
        startPress(addTote),
      ),
    messages: ['done', 'done'],
    quantities: [4, 0],
  },
  {
    name: 'an addition right after a "Remove" counts',
    initialTotes: 1,
    play: () =>
      finishAll(
        startPress(() => setQuantity(0)),
        startPress(addTote),
      ),
    messages: ['done', 'done'],
    quantities: [1, 0],
  },
  {
    name: 'another product can be added while the first addition hangs',
    initialTotes: 0,
    async play() {
      time.delayNext('cartApiObjectCreate', { responseSeconds: 28 });
      const first = startPress(addTote);
      await wait(1);
      return [await press(addHoodie), await time.finish(first)];
    },
    messages: ['done', 'done'],
    quantities: [1, 1],
  },
  {
    name: 'a line whose "+" hangs can be removed',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiLinesUpdate', { responseSeconds: 28 });
      return [await press(() => setQuantity(2)), await press(() => setQuantity(0))];
    },
    messages: ['done', 'done'],
    quantities: [0, 0],
  },
  {
    name: 'adding a product again right away delays no other press',
    initialTotes: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { responseSeconds: 5.3 });
      time.delayNext('cartApiObjectById', { responseSeconds: 6 });
      const first = startPress(addHoodie);
      await wait(1);
      const removal = startPress(() => setQuantity(0));
      const second = first.then(() => {
        time.delayResponses(3);
        return startPress(addHoodie);
      });
      const messages = await finishAll(first, removal, second);
      time.delayResponses(0);
      return messages;
    },
    messages: ['done', 'done', 'done'],
    quantities: [0, 2],
  },
  {
    name: 'on a slow connection, every press succeeds, including those after the first item',
    initialTotes: 0,
    async play() {
      time.delayResponses(8);
      const messages: string[] = [];
      for (const work of [addTote, addHoodie, () => setQuantity(2), checkOut, () => setQuantity(1)]) {
        messages.push(await press(work));
        await wait(2);
      }
      time.delayResponses(0);
      return messages;
    },
    messages: ['done', 'done', 'done', 'opens at $415.00', 'done'],
    quantities: [1, 1],
  },
  {
    name: 'a new press is sent before the retry of a hanging one',
    initialTotes: 1,
    async play() {
      time.delayResponses(0.5);
      for (let index = 0; index < 2; index += 1) time.delayNext('cartApiLinesUpdate', { requestSeconds: 12 });
      const messages = await finishAll(
        startPress(() => setQuantity(2)),
        startPress(addHoodie, 0.2),
      );
      time.delayResponses(0);
      return messages;
    },
    messages: [NO_RESPONSE, 'done'],
    quantities: [2, 1],
  },
]);
