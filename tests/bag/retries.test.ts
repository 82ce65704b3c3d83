import { NO_ANSWER, type Work } from '@tests/harness/pressInAppTime';
import { getBag, PRESS_SECONDS, TOTE, testBag } from '@tests/harness/testBag';
import { noteSeen } from '@/commerce/storefront/cart/bagCache';
import { fetchCart, updateCartItems } from '@/customer/cart/cart';
import { requireChange } from '@/customer/cart/requireChange';
import { store } from '@/state/store';

/** Requests that fail or get no answer: another one takes their place, nothing comes twice, and a failed press stays undone. */

const {
  addHoodie,
  addTote,
  finishAll,
  followChange,
  press,
  refuseNext,
  services,
  setElsewhere,
  setLimit,
  setQuantity,
  startPress,
  testCases,
  time,
  wait,
} = testBag();
const { dispatch } = store;

const NOT_MADE = expect.stringMatching("didn't get through");

/** Presses while the shop is out of reach for longer than a press may take; the second press is 6 seconds after the first. */
async function pressOffline(first: Work, second?: Work): Promise<string[]> {
  await services.order({ service: 'storefront', drop: true });
  const presses = [startPress(first)];
  if (second) presses.push(startPress(second, 6));
  await wait(PRESS_SECONDS + 1);
  await services.reset();
  return finishAll(...presses);
}

testCases([
  {
    name: 'an addition is made once, though its connection breaks before the shop makes it',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 0.5, isCut: true });
      return [await press(addHoodie)];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'a request that was left behind doesn’t count as a failure',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 5 });
      await services.order({ service: 'storefront', match: 'cartApiLinesAdd', drop: true, times: 2 });
      return [await press(addHoodie)];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'a first piece stays one piece, though an older request for it fails meanwhile',
    before: 0,
    async play() {
      await services.order({ service: 'storefront', match: 'cartApiObjectCreate', lose: true, times: 1 });
      for (const back of [6, 3]) time.delayNext('cartApiObjectCreate', { back });
      return [await press(addTote)];
    },
    told: ['done'],
    holds: [1, 0],
  },
  {
    name: 'the late failure of one "+" ends no newer one',
    before: 1,
    async play() {
      await services.order({ service: 'storefront', match: 'cartApiLinesUpdate', lose: true, times: 1 });
      time.delayNext('cartApiLinesUpdate', { back: 8 });
      const first = startPress(() => setQuantity(2));
      await wait(1);
      return finishAll(
        first,
        startPress(() => setQuantity(3)),
      );
    },
    told: ['done', 'done'],
    holds: [3, 0],
  },
  {
    name: 'attributes that the bag has are changed, though no request for them is answered',
    before: 1,
    async play() {
      const [line] = getBag()?.items ?? [];
      const attributes = [{ key: 'inApp', value: 'yes' }];
      for (let place = 0; place < 3; place += 1) time.delayNext('cartApiLinesUpdate', { back: 28 });
      return [
        await press(() => requireChange(updateCartItems(dispatch, [{ id: line?.id ?? '', attributes }]))),
      ];
    },
    told: ['done'],
    holds: [1, 0],
  },
  {
    name: 'without a connection, each "+" has the same words',
    before: 1,
    async play() {
      await services.order({ service: 'storefront', drop: true });
      const told = [await press(() => setQuantity(2)), await press(() => setQuantity(2))];
      await services.reset();
      return told;
    },
    told: [NO_ANSWER, NO_ANSWER],
    holds: [1, 0],
  },
  {
    name: 'an addition that has failed isn’t made with the next one',
    before: 1,
    play: () => pressOffline(addHoodie, addHoodie),
    told: [NO_ANSWER, 'done'],
    holds: [1, 1],
  },
  {
    name: 'a "+" that has failed isn’t made with an addition',
    before: 1,
    play: () => pressOffline(() => setQuantity(3), addTote),
    told: [NO_ANSWER, 'done'],
    holds: [2, 0],
  },
  {
    name: 'what a failed "Remove" may have taken out isn’t put back with an addition',
    before: 2,
    play: () => pressOffline(() => setQuantity(0), addTote),
    told: [NO_ANSWER, 'done'],
    holds: [1, 0],
  },
  {
    name: 'an addition that has failed before the bag was read takes nothing out when it is made again',
    before: 2,
    async play() {
      const addUnread: Work = () => {
        followChange(TOTE);
        return addTote();
      };
      return [...(await pressOffline(addUnread)), await press(addTote)];
    },
    told: [NO_ANSWER, 'done'],
    holds: [3, 0],
  },
  ...(
    [
      ['an addition', 1, 'cartApiLinesAdd', addHoodie],
      ['a "+"', 1, 'cartApiLinesUpdate', () => setQuantity(3)],
      ['a "Remove"', 2, 'cartApiLinesRemove', () => setQuantity(0)],
    ] as const
  ).map(([name, before, match, work]) => ({
    name: `${name} that was told as not made isn’t made later`,
    before,
    async play() {
      time.delayNext(match, { there: 13 });
      const told = press(work);
      await services.order({ service: 'storefront', match, drop: true, times: 2 });
      await told;
      await services.reset();
      return [await told];
    },
    told: [NOT_MADE],
    holds: [before, 0],
  })),
  {
    name: 'a "−" without an answer isn’t told the limit of an older "+"',
    before: 2,
    async play() {
      await setLimit(TOTE, 2);
      time.delayNext('cartApiLinesUpdate', { back: 2 });
      const plus = startPress(() => setQuantity(3));
      await wait(1);
      const minus = startPress(() => setQuantity(1));
      await wait(0.5);
      await services.order({ service: 'storefront', drop: true });
      await wait(15);
      await services.reset();
      return (await finishAll(plus, minus)).slice(1);
    },
    told: [NO_ANSWER],
    holds: [2, 0],
  },
  {
    name: 'an addition comes once, though it reaches the shop seconds after its connection broke',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 2.5, isCut: true });
      return [await press(addHoodie)];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'two quick additions are made once, though their connection breaks before the shop makes them',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 0.5, isCut: true });
      return finishAll(startPress(addHoodie), startPress(addHoodie));
    },
    told: ['done', 'done'],
    holds: [1, 2],
  },
  {
    name: 'after a "+" that failed, the line follows other devices again',
    before: 1,
    async play() {
      await services.order({ service: 'storefront', match: 'cartApiLinesUpdate', drop: true, times: 2 });
      const told = await press(() => setQuantity(2));
      await wait(5);
      await setElsewhere(TOTE, 3);
      await press(() => fetchCart(dispatch));
      return [told];
    },
    told: [NOT_MADE],
    holds: [3, 0],
  },
  {
    name: 'an addition isn’t made after it was told as not made, though the connection broke before the shop made it',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 8, isCut: true });
      const told = press(addHoodie);
      await services.order({ service: 'storefront', match: 'cartApiLinesAdd', drop: true, times: 1 });
      return [await told];
    },
    told: [NOT_MADE],
    holds: [1, 0],
  },
  {
    name: 'a "Remove" that the shop refuses tells why, and the line stays',
    before: 2,
    async play() {
      await refuseNext('cartLinesRemove', 'Only as a pair.');
      return [await press(() => setQuantity(0))];
    },
    told: ['Only as a pair.'],
    holds: [2, 0],
  },
  {
    name: 'an addition after a "+" means more pieces, though one before it has got no answer',
    before: 1,
    async play() {
      noteSeen(getBag()?.data);
      const told = await pressOffline(addTote);
      await wait(3);
      time.delayNext('cartApiLinesUpdate', { back: 2 });
      const both = await finishAll(
        startPress(() => setQuantity(2)),
        startPress(addTote, 1),
      );
      return [...told, ...both];
    },
    told: [NO_ANSWER, 'done', 'done'],
    holds: [3, 0],
  },
  {
    name: 'attributes that the bag has are told as changed, though the shop refuses them the second time',
    before: 1,
    async play() {
      const attributes = [{ key: 'inApp', value: 'yes' }];
      const lines = [{ id: getBag()?.items[0]?.id ?? '', attributes }];
      // The app doesn't know that its first request has arrived.
      await setElsewhere(TOTE, 1, attributes);
      await refuseNext('cartLinesUpdate', 'Twice.');
      return [await press(() => requireChange(updateCartItems(dispatch, lines)))];
    },
    told: ['done'],
    holds: [1, 0],
  },
]);
