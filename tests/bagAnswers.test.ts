/*
 * Plays a shopper's presses against a simulated shop while requests and answers are held back, cut
 * off or dropped, and compares three results: what the shopper was told, what the app's store
 * shows and what the shop's own cart holds. Each entry in the table runs the same way: the bag is
 * filled, `play` acts, a long wait lets stragglers arrive, and then the store and the shop must
 * agree. Time is simulated, so a promise that needs the clock is passed through `time.finish`. The
 * store is shared by all tests, so changed settings have to be put back. Two separate tests cover
 * what other tabs notice of a press.
 */
import * as tabs from '@platform/device/tabs';
import { setDefaults } from '@platform/vendors/remoteConfig';
import { storefrontOf } from '@services/testing/storefrontOf';
import { focusManager } from '@tanstack/react-query';
import { chooseCountry, NO_ANSWER, pressInAppTime, type Work } from '@tests/harness/pressInAppTime';
import { noteSeen } from '@/commerce/storefront/cart/bagCache';
import { setBagId } from '@/commerce/storefront/cart/ownBag';
import { followOtherTab } from '@/commerce/storefront/cart/targets';
import { explainFailure } from '@/core/changes/explainFailure';
import { delay } from '@/core/utilities/timing';
import { dismissCartNotices, endCart, fetchCart, refillCart, updateCartItems } from '@/customer/cart/cart';
import { requireChange } from '@/customer/cart/requireChange';
import { logout } from '@/customer/signOut/logout';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { store } from '@/state/store';

/** The bag while some of its requests hang, are late or are lost: what the shopper is told, and what the shop then has. */

/** Products that cost $135.00 and $140.00. */
const HANDLES = ['cove-tote-olive', 'foley-zip-hoodie-black'] as const;
/** A product that only the app may buy. */
const PROVEN = 'halden-runner-last-light-plum';
/**
 * The order of the arguments counts: `getProduct` takes a place in it, so 0 and 1 are `HANDLES`
 * and 2 is `PROVEN`. `add` concerns the first product, but `setQuantity` concerns the newest line,
 * whichever product that is.
 */
const { add, fillBag, getProduct, services, setQuantity, time } = pressInAppTime(...HANDLES, PROVEN);
const { dispatch, getState } = store;

/**
 * Matchers stand in for whole messages here, so a case fixes only the telling part of the words,
 * and `toEqual` accepts them inside an array.
 */
const HAS_CHANGED = expect.stringMatching('Your bag has changed');
const IS_DEARER = expect.stringMatching('costs more now');

/**
 * Moves the simulated clock on. Whatever else is under way goes on meanwhile, which is how late
 * requests land between two presses.
 */
const wait = (seconds: number) => time.finish(delay(seconds * 1000));
/** The bag's page is on show. */
const look = () => noteSeen(getState().cart.data.value?.data);
/**
 * The product is looked up at the press and not when the module loads.
 */
const addOther = () => getProduct(1).add();
const getNotices = () => getState().cart.notices.map(({ reason, title }) => `${title}: ${reason}`);

/** Presses "Checkout", and gives the sum on the page that opens. */
async function checkOut(): Promise<string> {
  // If this rejects, no page is asked for, and `getOutcome` turns the rejection into the words
  // that the shopper gets.
  const bag = await prepareCheckout(store);
  const page = await (await services.ask(bag?.webviewCheckoutUrl ?? '')).text();
  // Takes the text between the end of the total's label and the next tag, such as "$270.00". A
  // page without a total gives "opens at undefined", which fails the comparison instead of
  // throwing.
  return `opens at ${/class="total">.*?<\/div>([^<]*)/.exec(page)?.[1]}`;
}

/** Gives what the shopper is told of a press, and the time if that took longer than the press's timeout. */
async function getOutcome(work: Work): Promise<string> {
  // This clock is simulated too, so the seconds are those of the played network and not of the
  // test run.
  const pressedAt = performance.now();
  // Both handlers go into one `then`, so that a refusal becomes text and never rejects the
  // outcome. Only a string result is kept, such as the checkout's sum; anything else counts as
  // "done".
  const told = await work().then((sum) => (typeof sum === 'string' ? sum : 'done'), explainFailure);
  const seconds = (performance.now() - pressedAt) / 1000;
  // An overrun changes the text, for example to "done after 12 seconds", so every case that
  // expects plain words also checks that the press ended in time.
  return seconds > 10.3 ? `${told} after ${seconds} seconds` : told;
}
/**
 * Starts a press and runs the clock until it ends. Cases that need two presses at once call
 * `getOutcome` directly, which only starts one, and finish them together.
 */
const press = (work: Work) => time.finish(getOutcome(work));

/** Asks the shop itself, as another device does. */
async function askShop(query: string, variables: object = {}) {
  const { domain, networkClient } = storefrontOf(services, 'US');
  // The outer `data` is the body of the response, and the `data` in it is the result of the
  // GraphQL query.
  const { data } = await networkClient.post(domain, { query, variables });
  return data.data;
}

/** Gives the pieces of both products in the bag on show, as the shop has them. */
async function readShop(): Promise<number[]> {
  const query = `query read($id: ID!) { cart(id: $id) { lines(first: 9) { nodes {
    quantity merchandise { ... on ProductVariant { id } }
  } } } }`;
  const variables = { id: getState().cart.data.value?.id ?? '' };
  const data = await askShop(query, variables);
  // A cart that the shop no longer has comes back as null and counts as one without lines, so the
  // result is [0, 0].
  const lines: { quantity: number; merchandise: { id: string } }[] = data?.cart?.lines.nodes ?? [];
  return countPieces(lines.map(({ merchandise, quantity }) => ({ productId: merchandise.id, quantity })));
}

/**
 * Gives one sum per handle, in the order of `HANDLES`, so two pieces of the first and one of the
 * second are [2, 1]. Several lines of one product are added up. Pieces of `PROVEN` are not
 * counted, so a case with it has to check it by messages and sums.
 */
const countPieces = (lines: readonly { productId: string; quantity: number }[] = []) =>
  HANDLES.map((_, place) =>
    lines
      .filter(({ productId }) => productId === getProduct(place).variantId)
      .reduce((sum, { quantity }) => sum + quantity, 0),
  );

/**
 * A case passes only if `told` matches the result of `play` place by place, and if `holds` matches
 * both the store and the shop.
 */
type Case = {
  name: string;
  /** The pieces in the bag at first. */
  before: number;
  /** Plays the shopper and the network, and gives what the shopper was told. */
  play: () => Promise<string[]>;
  /**
   * The entries are unknown rather than strings because some are Jest matchers.
   */
  told: unknown[];
  /** The pieces of both products that the shop's bag and the one on show hold in the end. */
  holds: unknown[];
};

/** Presses while every answer takes too long; after that, all come at once. */
async function pressInVain(work: Work): Promise<string> {
  // Twelve seconds are longer than a press may take, so the press gives up while the shop may well
  // have done what it was asked.
  time.delayAnswers(12);
  const told = await press(work);
  time.delayAnswers(0);
  return told;
}

/** Adds the other product by a second request; the first one has just landed, too, and the bag is being read. */
async function landLate(): Promise<string> {
  // `there` holds a request on its way to the shop, while `back` holds the answer to one that the
  // shop has already handled. Here the first addition lands 12 seconds after the press, so the
  // shop gets one piece more than was asked for.
  time.delayNext('cartApiLinesAdd', { there: 12 });
  const pressedAt = performance.now();
  const told = await press(addOther);
  // This delay stays on after the function returns, so it also applies to what the caller presses
  // next.
  time.delayAnswers(0.3);
  // Waits until 12.2 seconds after the press, however long that took: after 5 seconds, another
  // 7.2. The late piece landed 0.2 seconds before, and a read that began then needs 0.3 seconds,
  // so it is still open.
  await wait(12.2 - (performance.now() - pressedAt) / 1000);
  return told;
}

/** Lets the shop lose the bag, and gives what brings its lines back. */
async function expire(): Promise<Work> {
  // The bag is kept before it is lost, because its lines are what the refill is made from.
  const bag = getState().cart.data.value;
  if (!bag) throw new Error('There is no bag.');
  await services.setValue('expiredCarts', [bag.id]);
  // The app has to find out that the bag is gone before a refill makes sense; `look` then marks
  // the result as seen.
  await time.finish(fetchCart(dispatch));
  look();
  // The same old bag is used at each call, so a case can press the refill twice and check that the
  // lines come back once.
  return () => refillCart(dispatch, bag);
}

/** Sets the number of pieces in the newest line as another device would. */
async function setElsewhere(quantity: number): Promise<void> {
  const query = `mutation change($cartId: ID!, $lines: [CartLineUpdateInput!]!) {
    cartLinesUpdate(cartId: $cartId, lines: $lines) { cart { id } }
  }`;
  // Only the shop changes here. The app's store still has the old quantity until something makes
  // it read the bag.
  const { id: cartId, items = [] } = getState().cart.data.value ?? {};
  const variables = { cartId, lines: [{ id: items[0]?.id, quantity }] };
  await askShop(query, variables);
}

/** Another tab has changed the line of a product. */
const followChange = (place: number) => followOtherTab([getProduct(place).variantId]);

/**
 * The newest line must be the second product's, because the line to remove is picked by its
 * position while the change is announced for place 1. Call it after `addOther` has ended.
 */
async function removeInOtherTab(): Promise<void> {
  await setElsewhere(0);
  followChange(1);
}

async function addInOtherTab(place: number): Promise<void> {
  const query = `mutation add($cartId: ID!, $lines: [CartLineInput!]!) {
    cartLinesAdd(cartId: $cartId, lines: $lines) { cart { id } }
  }`;
  const lines = [{ merchandiseId: getProduct(place).variantId }];
  const variables = { cartId: getState().cart.data.value?.id, lines };
  await askShop(query, variables);
  // The announcement comes after the shop has answered, so a read that it sets off can find the
  // new piece.
  followChange(place);
}

/**
 * The first product goes from $135.00 to $4,000.00, so a sum from before the rise can't be
 * mistaken for one after it.
 */
const raisePrice = () => services.setValue('prices', { [HANDLES[0]]: 4000 });

// Some cases choose another country, and the store outlives them. The sums in dollars that the
// next case expects need the US again.
afterEach(() => time.finish(chooseCountry('US')));

const cases: Case[] = [
  {
    name: '"+" that is made after it had no answer is told before the checkout opens',
    before: 1,
    // The press gives up after about 10 seconds, the request lands at 11, and the wait of 1.5
    // seconds ends after that. The shopper was told of no answer, so the three pieces are news at
    // the first "Checkout"; the second opens at 3 × $135.00 = $405.00.
    async play() {
      time.delayRequests(11);
      time.delayAnswers(5);
      const plus = await press(() => setQuantity(3));
      time.delayRequests(0);
      time.delayAnswers(0);
      await wait(1.5);
      return [plus, await press(checkOut), await press(checkOut)];
    },
    told: [NO_ANSWER, HAS_CHANGED, 'opens at $405.00'],
    holds: [3, 0],
  },
  {
    name: '"Checkout" opens beside a "+" that hangs',
    before: 1,
    async play() {
      // The delay applies only to the next request of this name. Its answer comes long after the
      // press must have ended, so "done" has to rest on something other than that answer.
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      return [await press(() => setQuantity(2)), await press(checkOut)];
    },
    told: ['done', 'opens at $270.00'],
    holds: [2, 0],
  },
  {
    name: 'what is added while "Checkout" reads the bag is among what it says to sell',
    before: 1,
    async play() {
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 2 });
      const count = getOutcome(async () => `${(await prepareCheckout(store))?.itemCount} pieces`);
      await wait(1);
      // The addition starts 1 second into the checkout and is answered at about 3 seconds, after
      // the checkout's own answer at 2. That earlier answer may know of one piece only, so "2
      // pieces" shows that the checkout took the addition into account.
      time.delayNext('cartApiLinesAdd', { back: 2 });
      return time.finish(Promise.all([count, getOutcome(addOther)]));
    },
    told: ['2 pieces', 'done'],
    holds: [1, 1],
  },
  {
    name: 'a "+" that is refused while "Checkout" reads the bag is told before the checkout opens',
    before: 1,
    async play() {
      const limit = { code: 'VALIDATION_CUSTOM', message: 'Only one.', most: 1 };
      await services.setValue('limits', { [HANDLES[0]]: limit });
      // The checkout's own request hangs far beyond its timeout, yet it has to report the refusal
      // of a "+" that was pressed a second after it.
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 28 });
      const opened = getOutcome(checkOut);
      await wait(1);
      return time.finish(Promise.all([opened, getOutcome(() => setQuantity(2))]));
    },
    told: ['Only one.', 'Only one.'],
    holds: [1, 0],
  },
  {
    name: 'pieces that nobody has seen are told first, though more is added while "Checkout" reads the bag',
    before: 1,
    async play() {
      // The shop has five pieces now, and `look` is not called afterwards. The answer to the
      // addition may bring the five into the store, but that must not count as the shopper having
      // seen them.
      await setElsewhere(5);
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 3 });
      const opened = getOutcome(checkOut);
      await wait(1);
      return time.finish(Promise.all([opened, getOutcome(addOther)]));
    },
    told: [HAS_CHANGED, 'done'],
    holds: [5, 1],
  },
  {
    name: '"Checkout" opens though one of its own requests hangs',
    before: 1,
    async play() {
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 28 });
      return [await press(checkOut)];
    },
    told: ['opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'another product gets into the bag while the first piece hangs',
    before: 0,
    async play() {
      time.delayNext('cartApiObjectCreate', { back: 28 });
      const first = getOutcome(add);
      await wait(1);
      // Both presses are awaited, but the first one's outcome is cut off, since the case leaves
      // open how it ends. For the same reason `holds` takes any number of the first product.
      return [await press(addOther), await time.finish(first)].slice(0, 1);
    },
    told: ['done'],
    holds: [expect.any(Number), 1],
  },
  {
    name: 'an addition is made once, though its connection breaks before the shop makes it',
    before: 1,
    async play() {
      // The cut comes before the shop has the request, so nothing was added and a repeat is
      // needed. One piece in the end means that it was repeated exactly as often as it had to be.
      time.delayNext('cartApiLinesAdd', { there: 0.5, isCut: true });
      return [await press(addOther)];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'a first piece that was paid for doesn’t come back with an older request for it',
    before: 0,
    async play() {
      // The first request to create the bag lands after 20 seconds, while the press is done long
      // before.
      time.delayNext('cartApiObjectCreate', { there: 20 });
      const told = await press(add);
      // The bag ends as after a payment. The wait that follows covers the landing of the old
      // request, and a piece that it brought would be shown as [1, 0].
      await time.finish(endCart(dispatch, getState().cart.data.value?.id));
      await wait(20);
      return [told];
    },
    told: ['done'],
    holds: [0, 0],
  },
  {
    name: 'a price that has risen is told, though a late answer has shown it',
    before: 1,
    async play() {
      await raisePrice();
      const first = await pressInVain(checkOut);
      // The checkout's answer is held for 12 seconds and the press ends after about 10, so it
      // arrives during these 3 seconds and puts the new price in the store. Being in the store is
      // not enough: the shopper must still be told before a page opens.
      await wait(3);
      return [first, await press(checkOut), await press(checkOut)];
    },
    told: [NO_ANSWER, IS_DEARER, 'opens at $4,000.00'],
    holds: [1, 0],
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
    name: 'an expired bag that comes back slowly comes back once',
    before: 2,
    async play() {
      const refill = await expire();
      time.delayNext('cartApiObjectCreate', { back: 12 });
      await press(refill);
      await wait(3);
      look();
      // If the slow first refill and this one both counted, the bag would hold four pieces instead
      // of two.
      return [await press(refill)];
    },
    told: ['done'],
    holds: [2, 0],
  },
  {
    name: 'an expired bag comes back without waiting for a request that hangs',
    before: 2,
    async play() {
      const refill = await expire();
      time.delayNext('cartApiObjectById', { back: 28 });
      return [await press(refill)];
    },
    told: ['done'],
    holds: [2, 0],
  },
  {
    name: 'a late "+" is on show beside a newer addition',
    before: 1,
    async play() {
      time.delayRequests(12);
      const plus = await press(() => setQuantity(2));
      time.delayRequests(0);
      // About 11 seconds have passed after this, so the "+" lands at 12 while the addition waits
      // for its answer. That answer must not hide the second piece of the first product.
      await wait(1);
      time.delayNext('cartApiLinesAdd', { back: 6 });
      return [plus, await press(addOther)];
    },
    told: [NO_ANSWER, 'done'],
    holds: [2, 1],
  },
  {
    name: '"Checkout" opens with the prices of the country that was chosen after one without an answer',
    before: 1,
    async play() {
      time.delayRequests(12);
      const first = await press(checkOut);
      time.delayRequests(0);
      await time.finish(chooseCountry('CA'));
      // The old request lands within this wait, with the former country. The expected text escapes
      // the dollar sign because it becomes a regular expression, where a bare one means the end.
      await wait(3);
      return [first, await press(checkOut)];
    },
    told: [NO_ANSWER, expect.stringMatching('opens at CA\\$')],
    holds: [1, 0],
  },
  {
    name: 'the morning after a "Checkout" without an answer, the next one reads the bag again',
    before: 1,
    async play() {
      const first = await pressInVain(checkOut);
      await wait(5);
      // A phone that sleeps stops the app's own clock.
      jest.setSystemTime(Date.now() + 8 * 3_600_000);
      // The price rises only after the late answer is in, so a checkout that relied on that answer
      // would miss it. Setting the system time moves the date by eight hours but not the timers or
      // `performance.now`, so an age measured by those would still be a few seconds.
      await raisePrice();
      return [first, await press(checkOut)];
    },
    told: [NO_ANSWER, IS_DEARER],
    holds: [1, 0],
  },
  {
    name: 'without a connection, each "+" has the same words',
    before: 1,
    async play() {
      await services.order({ service: 'storefront', drop: true });
      const told = [await press(() => setQuantity(2)), await press(() => setQuantity(2))];
      // The connection has to be back before the case ends, because the closing comparison asks
      // the shop as well.
      await services.reset();
      return told;
    },
    told: [NO_ANSWER, NO_ANSWER],
    holds: [1, 0],
  },
  {
    name: 'three quick presses of "+" are all made',
    before: 1,
    // All three start before the clock moves. The quantities are absolute, so the last one
    // decides: 4, and not 1 + 2 + 3 + 4.
    play: () =>
      time.finish(Promise.all([2, 3, 4].map((quantity) => getOutcome(() => setQuantity(quantity))))),
    told: ['done', 'done', 'done'],
    holds: [4, 0],
  },
  {
    name: 'three quick additions are all made',
    before: 0,
    // Additions are relative, unlike quantities, so none may replace another: two presses for the
    // first product and one for the other give [2, 1].
    play: () => time.finish(Promise.all([add, addOther, add].map(getOutcome))),
    told: ['done', 'done', 'done'],
    holds: [2, 1],
  },
  {
    name: 'an addition counts beside a "+" that was pressed just before it',
    before: 1,
    // The order in the array is the order of the presses: first the quantity becomes 3, then one
    // piece is added, which makes 4. An addition swallowed by the older "+" would leave 3.
    play: () => time.finish(Promise.all([getOutcome(() => setQuantity(3)), getOutcome(add)])),
    told: ['done', 'done'],
    holds: [4, 0],
  },
  {
    name: 'an addition counts beside a "Remove" that was pressed just before it',
    before: 1,
    play: () => time.finish(Promise.all([getOutcome(() => setQuantity(0)), getOutcome(add)])),
    told: ['done', 'done'],
    holds: [1, 0],
  },
  {
    name: '"+" in a bag that another tab has replaced is not told as done',
    before: 1,
    async play() {
      const { cartCreate } = await askShop('mutation create { cartCreate(input: {}) { cart { id } } }');
      // The new bag is empty and the app's line is not in it, so the "+" has nothing to change.
      // The press must not take the missing line for success.
      await setBagId(cartCreate.cart.id);
      return [await press(() => setQuantity(3))];
    },
    told: [expect.stringMatching('get through')],
    holds: [0, 0],
  },
  {
    name: 'the late answer to one "Checkout" doesn’t serve the next',
    before: 1,
    async play() {
      time.delayNext('cartApiBuyerIdentityUpdate', { back: 8 });
      const first = await press(checkOut);
      // The answer still under way was made at $135.00. If the next "Checkout" used it, the page
      // would open without a word about the new price.
      await raisePrice();
      await wait(4);
      return [first, await press(checkOut)];
    },
    told: ['opens at $135.00', IS_DEARER],
    holds: [1, 0],
  },
  {
    name: 'the late failure of one "+" ends no newer one',
    before: 1,
    async play() {
      // The lost answer and the 8 second delay both meet the first update, so its failure is
      // noticed only when the press for 3 pieces is already under way.
      await services.order({ service: 'storefront', match: 'cartApiLinesUpdate', lose: true, times: 1 });
      time.delayNext('cartApiLinesUpdate', { back: 8 });
      const first = getOutcome(() => setQuantity(2));
      await wait(1);
      return time.finish(Promise.all([first, getOutcome(() => setQuantity(3))]));
    },
    told: ['done', 'done'],
    holds: [3, 0],
  },
  {
    name: 'two quick additions of what is limited to one are one piece, and one refusal',
    before: 0,
    async play() {
      const limit = { code: 'VALIDATION_CUSTOM', message: 'Only one.', most: 1 };
      await services.setValue('limits', { [HANDLES[0]]: limit });
      const both = await time.finish(Promise.all([add, add].map(getOutcome)));
      // Without the limit, the same button has to work again. The second piece shows that an
      // earlier refusal isn't remembered.
      await services.setValue('limits', {});
      return [...both, await press(add)];
    },
    told: ['done', 'Only one.', 'done'],
    holds: [2, 0],
  },
  {
    name: '"+" in an expired bag puts nothing into the next one',
    before: 1,
    async play() {
      await services.setValue('expiredCarts', [getState().cart.data.value?.id]);
      // The app doesn't know yet that the bag has expired. The outcome of this press is ignored;
      // what counts is that the next bag gets one piece from `add` and none of the five.
      await press(() => setQuantity(5));
      return [await press(add)];
    },
    told: ['done'],
    holds: [1, 0],
  },
  {
    name: 'a piece that lands late doesn’t stay because "Checkout" reads the bag meanwhile',
    before: 1,
    // One piece of each is $135.00 + $140.00 = $275.00. The extra piece that landed late would
    // make it $415.00.
    play: async () => [await landLate(), await press(checkOut)],
    told: ['done', 'opens at $275.00'],
    holds: [1, 1],
  },
  {
    name: 'a piece that lands late doesn’t stay because another one is added meanwhile',
    before: 1,
    // One of the two pieces comes from the first press and one from the second. The late one has
    // to go, without taking the newly added one with it.
    play: async () => [await landLate(), await press(addOther)],
    told: ['done', 'done'],
    holds: [1, 2],
  },
  {
    name: 'a line that sells out under "Add to Bag" is told at once, though its removal hangs',
    before: 1,
    async play() {
      await services.setValue('stock', { [HANDLES[0]]: 0 });
      time.delayNext('cartApiLinesRemove', { back: 28 });
      const pressedAt = performance.now();
      const told = await press(add);
      // The limit is one second, far below the 28 that the removal hangs. It becomes a word so
      // that the case compares fixed text.
      const isSoon = performance.now() - pressedAt < 1000;
      return [told, isSoon ? 'soon' : 'late', getState().cart.notices.at(-1)?.reason ?? ''];
    },
    told: ['This selection is now sold out', 'soon', 'soldOut'],
    holds: [0, 0],
  },
  {
    name: 'what somebody has pressed before they sign out gets into no later bag',
    before: 1,
    async play() {
      time.delayRequests(6);
      const pressed = getOutcome(add);
      await wait(1);
      // The addition is already on its way with its 6 seconds. Only what comes later, such as the
      // requests of the sign-out, goes without delay.
      time.delayRequests(0);
      await time.finish(logout(dispatch));
      await time.finish(pressed);
      return [await press(addOther)];
    },
    told: ['done'],
    holds: [0, 1],
  },
  {
    name: 'a bag that is read for something else doesn’t make "Checkout" read it again',
    before: 1,
    async play() {
      // If each bag read elsewhere made the checkout start over, its answers would come after
      // about 4, 8 and 12 seconds, and the last is too late for the press.
      for (let place = 0; place < 3; place += 1) time.delayNext('cartApiBuyerIdentityUpdate', { back: 4 });
      const opening = getOutcome(checkOut);
      for (let place = 0; place < 2; place += 1) {
        await wait(3);
        await time.finish(fetchCart(dispatch));
      }
      return [await time.finish(opening)];
    },
    told: ['opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'a smaller quantity counts, though the shop had less than the one before it',
    before: 1,
    async play() {
      await services.setValue('stock', { [HANDLES[0]]: 4 });
      time.delayNext('cartApiLinesUpdate', { back: 2 });
      // Nine are more than the four in stock, but the newer press asks for two, which the shop
      // has. So neither press is told of a shortage.
      const more = getOutcome(() => setQuantity(9));
      await wait(1);
      const told = await time.finish(Promise.all([more, getOutcome(() => setQuantity(2))]));
      await services.setValue('stock', {});
      return told;
    },
    told: ['done', 'done'],
    holds: [2, 0],
  },
  {
    name: 'of three quick presses of "+", the one beyond the limit is refused',
    before: 1,
    async play() {
      await services.setValue('limits', {
        [HANDLES[0]]: { code: 'VALIDATION_CUSTOM', message: 'Only three.', most: 3 },
      });
      const told = await time.finish(
        Promise.all([2, 3, 4].map((quantity) => getOutcome(() => setQuantity(quantity)))),
      );
      await services.setValue('limits', {});
      return told;
    },
    told: ['done', 'done', 'Only three.'],
    holds: [3, 0],
  },
  {
    name: '"+" is made while its line is repaired after a late "−"',
    before: 3,
    async play() {
      // The "−" to 2 lands 12 seconds after its press, when the line has long been set back to 3,
      // and so the shop falls to 2 again.
      time.delayNext('cartApiLinesUpdate', { there: 12 });
      const told = [await press(() => setQuantity(2)), await press(() => setQuantity(3))];
      time.delayAnswers(0.3);
      await wait(7.6);
      // Meant for the update that brings the line back to 3, so that the press for 4 comes while
      // it is open. If the repair had the last word, 3 would remain.
      time.delayNext('cartApiLinesUpdate', { back: 4 });
      await wait(1);
      return [...told, await press(() => setQuantity(4))];
    },
    told: ['done', 'done', 'done'],
    holds: [4, 0],
  },
  {
    name: 'a late piece is taken out after the next press, though the bag could not be read as it landed',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addOther);
      // Reads of the bag fail around the landing of the extra piece, so the app can't see it then.
      // It has to remember that a piece may be too many until the next press.
      await services.order({ service: 'storefront', match: 'cartApiObjectById', drop: true });
      await wait(8);
      await services.reset();
      return [told, await press(add)];
    },
    told: ['done', 'done'],
    holds: [2, 1],
  },
  {
    name: 'a checkout in dollars is told first, if neither the bag nor the country has them',
    before: 1,
    async play() {
      await time.finish(chooseCountry('JP'));
      await wait(5);
      // The read for the second country is slow, so "Checkout" is pressed while the bag can still
      // have the prices of the first. Neither is in dollars, so the sum in dollars is told first,
      // and only the second press opens the page.
      time.delayNext('cartApiObjectById', { back: 5 });
      await time.finish(chooseCountry('FR'));
      return [await press(checkOut), await press(checkOut)];
    },
    told: [HAS_CHANGED, 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'a line that sells out while its "+" hangs has left the bag',
    before: 1,
    async play() {
      await services.setValue('stock', { [HANDLES[0]]: 0 });
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      // The press itself counts as done, as the notice tells what became of the line.
      return [await press(() => setQuantity(2)), getState().cart.notices.at(-1)?.reason ?? ''];
    },
    told: ['done', 'soldOut'],
    holds: [0, 0],
  },
  {
    name: 'what has sold out is told once, though an answer from before its removal comes later',
    before: 1,
    async play() {
      await services.setValue('stock', { [HANDLES[0]]: 0 });
      time.delayNext('cartApiLinesUpdate', { back: 6 });
      time.delayNext('cartApiObjectById', { back: 4 });
      const told = [await press(() => setQuantity(2)), ...getNotices()];
      // After the dismissal, the old answers arrive with the line still in them. The last
      // `getNotices` must add nothing, so `told` ends with "done".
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
      await services.setValue('stock', { [HANDLES[0]]: 0 });
      await wait(8);
      // Bringing the line back would take a request to add it, so the count shows whether the app
      // tried that for something it can't get.
      const sent = (await services.received()).filter(({ body }) => body.includes('cartApiLinesAdd'));
      return [told, `${sent.length} requests`, getState().cart.notices.at(-1)?.reason ?? ''];
    },
    told: ['done', '0 requests', 'soldOut'],
    holds: [0, 0],
  },
  {
    name: 'an answer that was requested before a "+" that hangs doesn’t serve "Checkout"',
    before: 1,
    async play() {
      const first = await pressInVain(checkOut);
      // The answer to the first "Checkout" is still on its way and has one piece, which would make
      // $135.00. The page has to open with the two pieces of the "+".
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      return [first, await press(() => setQuantity(2)), await press(checkOut)];
    },
    told: [NO_ANSWER, 'done', 'opens at $270.00'],
    holds: [2, 0],
  },
  {
    name: 'a first piece stays one piece, though an older request for it fails meanwhile',
    before: 0,
    async play() {
      await services.order({ service: 'storefront', match: 'cartApiObjectCreate', lose: true, times: 1 });
      // Delays for the same name are used up in turn: the first request to create the bag waits 6
      // seconds, the second 3. Only the first is lost, and its failure must not lead to another
      // piece.
      for (const back of [6, 3]) time.delayNext('cartApiObjectCreate', { back });
      return [await press(add)];
    },
    told: ['done'],
    holds: [1, 0],
  },
  {
    name: 'a piece that lands late is taken out once the connection is back',
    before: 1,
    async play() {
      const told = await landLate();
      await services.order({ service: 'storefront', drop: true });
      // The repair can't get through during these 20 seconds. It must not be given up for good:
      // the extra piece has to be gone after the connection returns.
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
      // The number of requests so far is taken once updates have begun to fail, so the difference
      // a minute later covers just the failing repair.
      const { length } = await services.received();
      await wait(60);
      const asked = (await services.received()).length - length;
      await services.reset();
      // The exact number of tries is left open, and only more than eight fail. The last press
      // shows that the repair is made up for: one wanted piece and one new make two.
      return [told, asked > 8 ? `${asked} requests` : 'few requests', await press(addOther)];
    },
    told: ['done', 'few requests', 'done'],
    holds: [1, 2],
  },
  {
    name: 'without a connection, "Checkout" tells no later than the "+" that it waits for',
    before: 1,
    async play() {
      await services.order({ service: 'storefront', drop: true });
      const plus = getOutcome(() => setQuantity(2));
      await wait(1);
      // The checkout is pressed a second after the "+". Its pattern ends at "again.", so the
      // seconds that `getOutcome` adds to an overdue outcome would fail it.
      const told = await time.finish(Promise.all([plus, getOutcome(checkOut)]));
      await services.reset();
      return told;
    },
    told: [NO_ANSWER, expect.stringMatching(/There is no answer.*again\.$/)],
    holds: [1, 0],
  },
  {
    name: 'attributes that the bag has are changed, though no request for them is answered',
    before: 1,
    async play() {
      const [line] = getState().cart.data.value?.items ?? [];
      const attributes = [{ key: 'inApp', value: 'yes' }];
      // Three updates in a row stay without a timely answer, so success has to be seen in the bag
      // itself, where the line has the new attribute.
      for (let place = 0; place < 3; place += 1) time.delayNext('cartApiLinesUpdate', { back: 28 });
      return [
        await press(() => requireChange(updateCartItems(dispatch, [{ id: line?.id ?? '', attributes }]))),
      ];
    },
    told: ['done'],
    holds: [1, 0],
  },
  {
    name: 'a "+" that the stock refuses leaves no notice at the line, which would outlast the refusal',
    before: 1,
    async play() {
      await services.setValue('stock', { [HANDLES[0]]: 1 });
      const told = await press(() => setQuantity(2));
      await wait(1);
      // The refusal has been told by the press. The spread list must be empty, so any notice would
      // make the result longer than `told`.
      return [told, ...getNotices()];
    },
    told: ['We have fewer left than you wanted.'],
    holds: [1, 0],
  },
  {
    name: 'what an expired bag gets back only in part is not told as left out, beside what has sold out',
    before: 3,
    async play() {
      await press(addOther);
      const refill = await expire();
      // Of three pieces, two can come back, and the other product can't come back at all. That
      // makes one notice for each of them and one for the refill; a further one for the missing
      // third piece would fail the case.
      await services.setValue('stock', { [HANDLES[0]]: 2, [HANDLES[1]]: 0 });
      await press(refill);
      return getState().cart.notices.map(({ reason }) => reason);
    },
    told: ['notEnoughStock', 'refilled', 'soldOut'],
    holds: [2, 0],
  },
  {
    name: 'a withdrawn product is told before the checkout opens, though its removal hangs',
    before: 1,
    async play() {
      await press(addOther);
      await services.setValue('withdrawn', [HANDLES[1]]);
      time.delayNext('cartApiLinesRemove', { back: 28 });
      // An array is filled from left to right, so the notices are those after the first press. The
      // second press opens at $135.00, without the withdrawn product's $140.00.
      return [await press(checkOut), ...getNotices(), await press(checkOut)];
    },
    told: [HAS_CHANGED, 'Foley Zip Hoodie - Black: withdrawn', 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'on a slow connection, each press is done, also after the first piece',
    before: 0,
    async play() {
      time.delayAnswers(8);
      const told: string[] = [];
      // The presses run one after the other. `setQuantity` changes the newest line, which is the
      // other product's here, so the sum is $135.00 + 2 × $140.00 = $415.00, and the last press
      // brings that line back to one piece.
      for (const work of [add, addOther, () => setQuantity(2), checkOut, () => setQuantity(1)]) {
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
    name: 'an addition reads the bag only once before it is sent',
    before: 1,
    async play() {
      followChange(0);
      // The announced change makes a read necessary. One read and the addition take 2 × 4.8 = 9.6
      // seconds, which is in time; a second read would make 14.4.
      time.delayAnswers(4.8);
      const told = await press(addOther);
      time.delayAnswers(0);
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  ...[{ back: 8 }, { there: 12 }].map((late) => ({
    name: `a product that is removed in another tab doesn’t come back with an older addition: ${JSON.stringify(late)}`,
    before: 1,
    // Runs twice: once the shop has the addition and its answer is late, and once the request
    // itself lands after the removal. In both, the newer removal wins.
    async play() {
      time.delayNext('cartApiLinesAdd', late);
      const told = await press(addOther);
      await removeInOtherTab();
      return [told];
    },
    told: ['done'],
    holds: [1, 0],
  })),
  {
    name: 'a queued addition counts beside one in another tab',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 2 });
      const first = getOutcome(addOther);
      await wait(1);
      const second = getOutcome(add);
      // The newest line on show is still the first product's, as the addition of the other one has
      // no answer yet. Two pieces from the other tab and the queued one make 3.
      await setElsewhere(2);
      followChange(0);
      return time.finish(Promise.all([first, second]));
    },
    told: ['done', 'done'],
    holds: [3, 1],
  },
  {
    name: 'an addition without an answer still means one piece after a change in another tab',
    before: 1,
    async play() {
      // Only the answer was late, so the shop already has the piece. Pressing again repeats the
      // same wish and must not make two, even after the announced change.
      const told = await pressInVain(addOther);
      followChange(1);
      return [told, await press(addOther)];
    },
    told: [NO_ANSWER, 'done'],
    holds: [1, 1],
  },
  {
    name: 'on a slow connection, a refused "+" is told with the shop’s reason',
    before: 1,
    async play() {
      const limit = { code: 'VALIDATION_CUSTOM', message: 'Only one.', most: 1 };
      await services.setValue('limits', { [HANDLES[0]]: limit });
      // One answer takes 6 seconds, so the reason has to come from the first one. Asking a second
      // time would take 12 and miss the timeout.
      time.delayAnswers(6);
      const told = await press(() => setQuantity(2));
      time.delayAnswers(0);
      return [told];
    },
    told: ['Only one.'],
    holds: [1, 0],
  },
  {
    name: 'a second piece that lands late is taken out, though another tab has changed something else',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addOther);
      // The read that the other tab sets off reaches the shop only after 10 seconds, close to the
      // landing of the extra piece. Such a read must not make the app forget that piece.
      time.delayNext('cartApiObjectById', { there: 10 });
      followChange(0);
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'an addition that lands late stays, though another tab has changed something else',
    before: 1,
    async play() {
      // Here the press ends without any answer and the request lands at 15 seconds. It brings the
      // only piece there is, so taking it out as a surplus would lose what the shopper wanted.
      time.delayRequests(15);
      const told = await press(addOther);
      time.delayRequests(0);
      followChange(0);
      return [told];
    },
    told: [NO_ANSWER],
    holds: [1, 1],
  },
  {
    name: 'what another tab has added is told before the checkout opens, if it has sold out',
    before: 1,
    async play() {
      time.delayNext('cartApiObjectById', { back: 2 });
      await addInOtherTab(1);
      await services.setValue('stock', { [HANDLES[1]]: 0 });
      return [await press(checkOut), ...getNotices()];
    },
    told: [HAS_CHANGED, 'Foley Zip Hoodie - Black: soldOut'],
    holds: [1, 0],
  },
  {
    name: 'a "+" that the bag has shown is not lost because "Checkout" gets an answer that was requested earlier',
    before: 1,
    async play() {
      const first = await pressInVain(checkOut);
      time.delayNext('cartApiLinesUpdate', { back: 28 });
      const plus = getOutcome(() => setQuantity(2));
      await wait(0.5);
      // This read shows the two pieces at about 10.5 seconds. The answer to the first "Checkout"
      // comes at 12 with one piece, and must not replace the newer state.
      await time.finish(fetchCart(dispatch));
      await wait(6);
      return [first, await plus, await press(checkOut)];
    },
    told: [NO_ANSWER, 'done', 'opens at $270.00'],
    holds: [2, 0],
  },
  {
    name: 'what sells out after an addition without an answer is told before the checkout opens',
    before: 1,
    async play() {
      const told = await pressInVain(addOther);
      // The shop has the piece, though the shopper was told of no answer. It therefore has to be
      // reported as sold out rather than vanish silently.
      await services.setValue('stock', { [HANDLES[1]]: 0 });
      return [told, await press(checkOut), ...getNotices(), await press(checkOut)];
    },
    told: [NO_ANSWER, HAS_CHANGED, 'Foley Zip Hoodie - Black: soldOut', 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'a product that is added again as soon as it is there holds up no other press',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { back: 5.3 });
      time.delayNext('cartApiObjectById', { back: 6 });
      const first = getOutcome(addOther);
      await wait(1);
      const removal = getOutcome(() => setQuantity(0));
      const second = first.then(() => {
        // The slower answers begin the moment the first addition is done, so the second one
        // overlaps the removal. All three have to end in time, and the two additions count
        // separately.
        time.delayAnswers(3);
        return getOutcome(addOther);
      });
      const told = await time.finish(Promise.all([first, removal, second]));
      time.delayAnswers(0);
      return told;
    },
    told: ['done', 'done', 'done'],
    holds: [0, 2],
  },
  {
    name: 'the late refusal of one "+" ends no newer press that asks for less',
    before: 1,
    async play() {
      const limit = { code: 'VALIDATION_CUSTOM', message: 'Only two.', most: 2 };
      await services.setValue('limits', { [HANDLES[0]]: limit });
      time.delayNext('cartApiLinesUpdate', { back: 6 });
      // The refusal of 3 pieces is held for 6 seconds and the answer for 2 for only 3. Pressed a
      // second later, the allowed quantity can thus be settled before the refusal of the older one
      // arrives.
      time.delayNext('cartApiLinesUpdate', { back: 3 });
      const first = getOutcome(() => setQuantity(3));
      await wait(1);
      return time.finish(Promise.all([first, getOutcome(() => setQuantity(2))]));
    },
    told: ['done', 'done'],
    holds: [2, 0],
  },
  {
    name: 'on a slow connection, a withdrawn product is told once, though it is found twice',
    before: 1,
    async play() {
      await press(addOther);
      await services.setValue('withdrawn', [HANDLES[1]]);
      time.delayAnswers(3);
      const told = [await press(checkOut)];
      await wait(2);
      // The arguments are evaluated in order, so the notices are read after the press has ended.
      told.push(await press(checkOut), ...getNotices());
      dismissCartNotices(dispatch);
      await wait(2);
      // The notice was dismissed, and the shop may have reported the product again in the
      // meantime. The page has to open now instead of telling the same thing twice.
      told.push(await press(checkOut));
      time.delayAnswers(0);
      return told;
    },
    told: [NO_ANSWER, HAS_CHANGED, 'Foley Zip Hoodie - Black: withdrawn', 'opens at $135.00'],
    holds: [1, 0],
  },
  {
    name: 'a piece that lands late doesn’t stay because the shopper has gone on in another tab',
    before: 1,
    async play() {
      time.delayNext('cartApiLinesAdd', { there: 12 });
      const told = await press(addOther);
      // The query library takes the app for hidden from here on, and the extra piece lands during
      // the 15 seconds of that state. The focus manager is shared by all tests, so it has to be
      // set back.
      focusManager.setFocused(false);
      followChange(0);
      await wait(15);
      focusManager.setFocused(true);
      return [told];
    },
    told: ['done'],
    holds: [1, 1],
  },
  {
    name: 'a product that is withdrawn while its proof is renewed is told by its name',
    before: 1,
    async play() {
      // Each proof has expired by the next press.
      await setDefaults({ browser_attestation_hours: '-1' });
      await press(() => getProduct(2).add());
      await setDefaults({ browser_attestation: 'newer' });
      // The update reaches the shop after 2 seconds, and the product is withdrawn after 1, so the
      // line disappears while it is being changed. Its name must still be known for the notice.
      time.delayNext('cartApiLinesUpdate', { there: 2 });
      const opening = getOutcome(checkOut);
      await wait(1);
      await services.setValue('withdrawn', [PROVEN]);
      const told = [await time.finish(opening), ...getNotices(), await press(checkOut)];
      // The defaults are shared as well; without this, later cases would run with proofs that have
      // expired from the start.
      await setDefaults({});
      return told;
    },
    told: [HAS_CHANGED, 'Halden Runner Last Light - Plum: withdrawn', 'opens at $135.00'],
    holds: [1, 0],
  },
];

test.each(cases)('$name', async ({ before, holds, play, told }) => {
  await fillBag(before);
  const outcomes = await play();
  // By then the last answer is there, or its request has failed.
  await wait(60);
  // The longest single delay in the table is 28 seconds, so the minute before this covers it.
  // Store and shop are compared in one object, so a failure shows at once which of the three
  // differs.
  const shown = countPieces(getState().cart.data.value?.items);
  expect({ outcomes, shown, shop: await time.finish(readShop()) }).toEqual({
    outcomes: told,
    shown: holds,
    shop: holds,
  });
});

test('the other tabs may change the bag once a press has timed out', async () => {
  let held = 0;
  // Stands in for the browser's lock manager. It grants every request at once and only counts the
  // tasks that haven't settled; no lock ever waits for another.
  const locks = {
    query: async () => ({}),
    async request<T>(_name: string, task: () => Promise<T>): Promise<T> {
      held += 1;
      return task().finally(() => {
        held -= 1;
      });
    },
  };
  // The bag is filled before the fake is in place, so the count concerns the press alone.
  await fillBag(1);
  Object.assign(navigator, { locks });
  time.delayAnswers(28);
  expect(await press(add)).toEqual(NO_ANSWER);
  // The answers are still 18 seconds away, so a lock kept until they arrive would make the count
  // 1. The short wait lets the lock's task settle after the press.
  await wait(0.1);
  expect(held).toBe(0);
  // Deletes the property rather than setting it to undefined, so that a check for its presence
  // finds none.
  Reflect.deleteProperty(navigator, 'locks');
});

test('the other tabs are notified when a press ends, and when the request that it has left behind does', async () => {
  await fillBag(1);
  const notify = jest.spyOn(tabs, 'notifyTabs');
  // Emptying the list while counting makes each call give only the notifications since the one
  // before.
  const count = () => notify.mock.calls.splice(0).length;
  time.delayNext('cartApiLinesAdd', { back: 8 });
  await press(addOther);
  const atEnd = count();
  // The held answer comes 8 seconds after the press began, so this wait covers it. One
  // notification belongs to the end of the press and one to the request left behind.
  await wait(10);
  expect([atEnd, count()]).toEqual([1, 1]);
  notify.mockRestore();
});
