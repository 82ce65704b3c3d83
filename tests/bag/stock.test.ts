import { NO_ANSWER } from '@tests/harness/pressInAppTime';
import { getNotices, HOODIE, TOTE, testBag } from '@tests/harness/testBag';
import { dismissCartNotices, fetchCart } from '@/customer/cart/cart';
import { store } from '@/state/store';

/** Products that are short, sold out or limited: the shopper has what the shop could give, and is told once. */

const CAP = 'moss-six-panel-cap-black';
const DRESS = 'lowell-rib-knit-dress-butter';
const {
  addHoodie,
  addTote,
  countRequests,
  finishAll,
  followChange,
  getProduct,
  press,
  services,
  setElsewhere,
  setLimit,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag(CAP, DRESS);
const { dispatch } = store;

const FEWER_LEFT = 'We have fewer left than you wanted.';

const addCap = () => getProduct(CAP).add();
const addDress = () => getProduct(DRESS).add();

/** The totes sell out, and the shop learns it from another device: it keeps their line, with none. */
async function sellOutElsewhere(): Promise<void> {
  await services.setValue('stock', { [TOTE]: 0 });
  await setElsewhere(TOTE, 2);
}

testCases([
  {
    name: 'two quick additions of what is limited to one are one piece, and one refusal',
    before: 0,
    async play() {
      await setLimit(TOTE, 1);
      const both = await finishAll(startPress(addTote), startPress(addTote));
      await services.setValue('limits', {});
      return [...both, await press(addTote)];
    },
    told: ['done', 'Only 1.', 'done'],
    holds: [2, 0],
  },
  {
    name: 'of three quick presses of "+", the one beyond the limit is refused',
    before: 1,
    async play() {
      await setLimit(TOTE, 3);
      const told = await finishAll(...[2, 3, 4].map((quantity) => startPress(() => setQuantity(quantity))));
      await services.setValue('limits', {});
      return told;
    },
    told: ['done', 'done', 'Only 3.'],
    holds: [3, 0],
  },
  {
    name: 'of three quick additions, those stay for which the limit has room',
    before: 1,
    async play() {
      await setLimit(HOODIE, 2);
      time.delayAnswers(3);
      const told = await finishAll(
        startPress(addHoodie),
        startPress(addHoodie, 0.3),
        startPress(addHoodie, 0.6),
      );
      await wait(15);
      time.delayAnswers(0);
      return told;
    },
    told: ['done', NO_ANSWER, 'Only 2.'],
    holds: [1, 2],
  },
  {
    name: 'a smaller quantity counts, though the shop had less than the one before it',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 4 });
      time.delayNext('cartApiLinesUpdate', { back: 2 });
      const more = startPress(() => setQuantity(9));
      await wait(1);
      const told = await finishAll(
        more,
        startPress(() => setQuantity(2)),
      );
      await services.setValue('stock', {});
      return told;
    },
    told: ['done', 'done'],
    holds: [2, 0],
  },
  {
    name: 'the late refusal of one "+" ends no newer press that asks for less',
    before: 1,
    async play() {
      await setLimit(TOTE, 2);
      time.delayNext('cartApiLinesUpdate', { back: 6 });
      time.delayNext('cartApiLinesUpdate', { back: 3 });
      const first = startPress(() => setQuantity(3));
      await wait(1);
      return finishAll(
        first,
        startPress(() => setQuantity(2)),
      );
    },
    told: ['done', 'done'],
    holds: [2, 0],
  },
  {
    name: 'on a slow connection, a refused "+" is told with the shop’s reason',
    before: 1,
    async play() {
      await setLimit(TOTE, 1);
      time.delayAnswers(6);
      const told = await press(() => setQuantity(2));
      time.delayAnswers(0);
      return [told];
    },
    told: ['Only 1.'],
    holds: [1, 0],
  },
  {
    name: 'a refused addition costs no other one its time',
    before: 1,
    async play() {
      await setLimit(HOODIE, 0);
      time.delayAnswers(2);
      const told = await finishAll(
        startPress(() => setQuantity(2)),
        startPress(addHoodie, 0.2),
        startPress(addCap, 0.4),
        startPress(addDress, 0.6),
      );
      time.delayAnswers(0);
      return told;
    },
    told: ['done', 'Only 0.', 'done', 'done'],
    holds: [2, 0],
  },
  {
    name: 'a piece that is in the bag is not told as refused',
    before: 1,
    async play() {
      await setLimit(HOODIE, 1);
      time.delayAnswers(1.5);
      const told = await finishAll(
        startPress(addHoodie),
        startPress(addHoodie, 0.3),
        startPress(addCap, 0.6),
        startPress(() => setQuantity(2), 0.9),
      );
      time.delayAnswers(0);
      return told;
    },
    told: ['done', 'Only 1.', 'done', 'done'],
    holds: [2, 1],
  },
  {
    name: 'of three quick additions of the last piece, only the oldest one is made',
    before: 1,
    async play() {
      await services.setValue('stock', { [HOODIE]: 1 });
      return finishAll(...[1, 2, 3].map(() => startPress(addHoodie)));
    },
    told: ['done', FEWER_LEFT, FEWER_LEFT],
    holds: [1, 1],
  },
  {
    name: 'of two quick additions of the last piece, the newer one is refused',
    before: 1,
    async play() {
      await services.setValue('stock', { [HOODIE]: 1 });
      return finishAll(startPress(addHoodie), startPress(addHoodie));
    },
    told: ['done', FEWER_LEFT],
    holds: [1, 1],
  },
  {
    name: 'a "+" that the stock refuses leaves no notice at the line, which would outlast the refusal',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 1 });
      const told = await press(() => setQuantity(2));
      await wait(1);
      return [told, ...getNotices()];
    },
    told: [FEWER_LEFT],
    holds: [1, 0],
  },
  {
    name: 'of two additions, the one for which no piece is left is refused, though the first one is answered late',
    before: 1,
    async play() {
      await services.setValue('stock', { [HOODIE]: 1 });
      time.delayNext('cartApiLinesAdd', { back: 8 });
      return finishAll(startPress(addHoodie), startPress(addHoodie, 1));
    },
    told: ['done', FEWER_LEFT],
    holds: [1, 1],
  },
  {
    name: 'a line that sells out under "Add to Bag" is told at once, though its removal hangs',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 0 });
      time.delayNext('cartApiLinesRemove', { back: 28 });
      const pressedAt = performance.now();
      const told = await press(addTote);
      const isSoon = performance.now() - pressedAt < 1000;
      return [told, isSoon ? 'soon' : 'late', ...getNotices()];
    },
    told: ['This selection is now sold out', 'soon', 'Cove Tote - Olive: soldOut'],
    holds: [0, 0],
  },
  {
    name: 'a line that sells out while its "+" hangs has left the bag',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 0 });
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      return [await press(() => setQuantity(2)), ...getNotices()];
    },
    told: ['done', 'Cove Tote - Olive: soldOut'],
    holds: [0, 0],
  },
  {
    name: 'what has sold out is told once, though an answer from before its removal comes later',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 0 });
      time.delayNext('cartApiLinesUpdate', { back: 6 });
      time.delayNext('cartApiObjectById', { back: 4 });
      const told = [await press(() => setQuantity(2)), ...getNotices()];
      dismissCartNotices(dispatch);
      await wait(5);
      return [...told, await press(() => fetchCart(dispatch)), ...getNotices()];
    },
    told: ['done', 'Cove Tote - Olive: soldOut', 'done'],
    holds: [0, 0],
  },
  {
    name: 'what has sold out is not asked for again, though an older "+" has changed it late',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesUpdate', { there: 12 });
      const told = await press(() => setQuantity(2));
      await services.setValue('stock', { [TOTE]: 0 });
      await wait(8);
      return [told, await countRequests('cartApiLinesAdd'), ...getNotices()];
    },
    told: ['done', 'cartApiLinesAdd: 0', 'Cove Tote - Olive: soldOut'],
    holds: [0, 0],
  },
  {
    name: 'a product that is back in stock stays, though it is still being removed',
    before: 1,
    async play() {
      await services.setValue('stock', { [HOODIE]: 0 });
      time.delayNext('cartApiLinesRemove', { there: 1.5 });
      const told = await press(addHoodie);
      await services.setValue('stock', { [HOODIE]: 9 });
      return [told, await press(addHoodie)];
    },
    told: ['This selection is now sold out', 'done'],
    holds: [1, 1],
  },
  {
    name: 'a "+" is sent, though an older answer says that its line has sold out',
    before: 2,
    async play() {
      await sellOutElsewhere();
      time.delayNext('cartApiLinesAdd', { back: 4 });
      const adding = startPress(addHoodie);
      await wait(1);
      await services.setValue('stock', { [TOTE]: 9 });
      return finishAll(
        adding,
        startPress(() => setQuantity(3)),
      );
    },
    told: ['done', 'done'],
    holds: [3, 1],
  },
  {
    name: 'a "+" that has brought a piece is done, though its first answer is lost and there are no more',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 2 });
      await services.order({ service: 'storefront', match: 'cartApiLinesUpdate', lose: true, times: 1 });
      return [await press(() => setQuantity(3))];
    },
    told: ['done'],
    holds: [2, 0],
  },
  {
    name: 'who adds more pieces than there are gets the rest, and is told',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 3 });
      return [await press(() => getProduct(TOTE).add(4)), ...getNotices()];
    },
    told: ['done', 'Cove Tote - Olive: notEnoughStock'],
    holds: [3, 0],
  },
  {
    name: 'a "−" is done, though the shop has even fewer pieces: a notice tells it',
    before: 5,
    async play() {
      await services.setValue('stock', { [TOTE]: 2 });
      return [await press(() => setQuantity(4)), ...getNotices()];
    },
    told: ['done', 'Cove Tote - Olive: notEnoughStock'],
    holds: [2, 0],
  },
  {
    name: 'an addition that the limit refuses isn’t told as done, though a "Remove" was pressed just before it',
    before: 2,
    async play() {
      await setLimit(TOTE, 0);
      time.delayNext('cartApiLinesAdd', { back: 1 });
      return finishAll(
        startPress(addHoodie),
        startPress(() => setQuantity(0), 0.2),
        startPress(addTote, 0.4),
      );
    },
    told: ['done', 'done', 'Only 0.'],
    holds: [0, 1],
  },
  {
    name: 'a "Remove" isn’t told that there are fewer pieces than the addition after it wants',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 1 });
      time.delayNext('cartApiLinesAdd', { back: 1 });
      return finishAll(
        startPress(addHoodie),
        startPress(() => setQuantity(0), 0.2),
        startPress(() => getProduct(TOTE).add(2), 0.4),
      );
    },
    told: ['done', 'done', 'done'],
    holds: [1, 1],
  },
  {
    name: 'an addition within the limit is made, though an older one beyond it has got no answer',
    before: 1,
    async play() {
      await setLimit(TOTE, 2);
      for (const back of [28, 28]) time.delayNext('cartApiLinesUpdate', { back });
      const first = startPress(() => getProduct(TOTE).add(2));
      await wait(8);
      time.delayNext('cartApiLinesUpdate', { back: 2.5 });
      return finishAll(first, startPress(addTote));
    },
    told: [NO_ANSWER, 'done'],
    holds: [2, 0],
  },
  {
    name: 'a "+" is made, though an outdated answer says that there are no more',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 1 });
      time.delayNext('cartApiLinesUpdate', { back: 3 });
      const told = startPress(() => setQuantity(2));
      await wait(1);
      await services.setValue('stock', { [TOTE]: 9 });
      followChange(TOTE);
      return finishAll(told);
    },
    told: ['done'],
    holds: [2, 0],
  },
  {
    name: 'a "−" is made, though there are too few pieces for the "+" after it',
    before: 2,
    async play() {
      await services.setValue('stock', { [TOTE]: 2 });
      time.delayNext('cartApiLinesAdd', { back: 1 });
      return finishAll(
        startPress(addHoodie),
        startPress(() => setQuantity(1), 0.2),
        startPress(() => setQuantity(3), 0.4),
      );
    },
    told: ['done', 'done', FEWER_LEFT],
    holds: [1, 1],
  },
  {
    name: 'a "+" is told that there are no more, though it was refused before because its line had left the bag',
    before: 1,
    async play() {
      await services.setValue('stock', { [TOTE]: 3 });
      await setElsewhere(TOTE, 0);
      return finishAll(...[2, 3, 4].map((quantity) => startPress(() => setQuantity(quantity))));
    },
    told: ['done', 'done', FEWER_LEFT],
    holds: [3, 0],
  },
]);
