import { NO_RESPONSE } from '@tests/harness/pressInAppTime';
import { testBag } from '@tests/harness/testBag';

/* Presses in quick succession, or beside one that hangs: each counts, and none waits for another's response. */

const { addHoodie, addTote, checkOut, finishAll, press, setQuantity, startPress, testCases, time, wait } =
  testBag();

testCases([
  {
    name: 'three quick presses of "+" are all made',
    before: 1,
    play: () => finishAll(...[2, 3, 4].map((quantity) => startPress(() => setQuantity(quantity)))),
    told: ['done', 'done', 'done'],
    holds: [4, 0],
  },
  {
    name: 'three quick additions are all made',
    before: 0,
    play: () => finishAll(startPress(addTote), startPress(addHoodie), startPress(addTote)),
    told: ['done', 'done', 'done'],
    holds: [2, 1],
  },
  {
    name: 'an addition counts beside a "+" that was pressed just before it',
    before: 1,
    play: () =>
      finishAll(
        startPress(() => setQuantity(3)),
        startPress(addTote),
      ),
    told: ['done', 'done'],
    holds: [4, 0],
  },
  {
    name: 'an addition counts beside a "Remove" that was pressed just before it',
    before: 1,
    play: () =>
      finishAll(
        startPress(() => setQuantity(0)),
        startPress(addTote),
      ),
    told: ['done', 'done'],
    holds: [1, 0],
  },
  {
    name: 'another product gets into the bag while the first piece hangs',
    before: 0,
    async play() {
      time.delayNext('cartApiObjectCreate', { back: 28 });
      const first = startPress(addTote);
      await wait(1);
      return [await press(addHoodie), await time.finish(first)];
    },
    told: ['done', 'done'],
    holds: [1, 1],
  },
  {
    name: 'a line whose "+" hangs can be removed',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      return [await press(() => setQuantity(2)), await press(() => setQuantity(0))];
    },
    told: ['done', 'done'],
    holds: [0, 0],
  },
  {
    name: 'a product that is added again as soon as it is there holds up no other press',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 5.3 });
      time.delayNext('cartApiObjectById', { back: 6 });
      const first = startPress(addHoodie);
      await wait(1);
      const removal = startPress(() => setQuantity(0));
      const second = first.then(() => {
        time.delayAnswers(3);
        return startPress(addHoodie);
      });
      const told = await finishAll(first, removal, second);
      time.delayAnswers(0);
      return told;
    },
    told: ['done', 'done', 'done'],
    holds: [0, 2],
  },
  {
    name: 'on a slow connection, each press is done, also after the first piece',
    before: 0,
    async play() {
      time.delayAnswers(8);
      const told: string[] = [];
      for (const work of [addTote, addHoodie, () => setQuantity(2), checkOut, () => setQuantity(1)]) {
        told.push(await press(work));
        await wait(2);
      }
      time.delayAnswers(0);
      return told;
    },
    told: ['done', 'done', 'done', 'opens at $415.00', 'done'],
    holds: [1, 1],
  },
  {
    name: 'a press is sent before an older one that hangs is sent again',
    before: 1,
    async play() {
      time.delayAnswers(0.5);
      for (let place = 0; place < 2; place += 1) time.delayNext('cartApiLinesUpdate', { there: 12 });
      const told = await finishAll(
        startPress(() => setQuantity(2)),
        startPress(addHoodie, 0.2),
      );
      time.delayAnswers(0);
      return told;
    },
    told: [NO_RESPONSE, 'done'],
    holds: [2, 1],
  },
]);
