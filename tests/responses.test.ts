import { setTimeout as wait } from 'node:timers/promises';
import type { Interception } from '@services/core/testSessions';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { storeRows } from '@services/vosk/data/stores.data';
import { idOfStore } from '@services/vosk/nodes/store';
import { environmentManager, onlineManager, type UseQueryResult } from '@tanstack/react-query';
import { runHook } from '@tests/harness/runHook';
import { type AsyncAction, NO_RESPONSE, simulatePresses } from '@tests/harness/simulatePresses';
import { readVoskTokens, storeVoskTokens } from '@/backend/client/secureItems';
import { createInStoreDrawingEntry } from '@/backend/drawings/createInStoreDrawingEntry';
import { drawingQuery } from '@/backend/drawings/queries';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { buddiesQuery } from '@/backend/loyalty/queries/buddies';
import { setInWishlist } from '@/backend/loyalty/wishlist/setInWishlist';
import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { collectionsByHandleQuery } from '@/commerce/collections/collections';
import { discoveryService } from '@/commerce/customer-account/discoveryService';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { setCustomerAccountSessionState } from '@/commerce/customer-account/session';
import { productQuery } from '@/commerce/products/queries/productQuery';
import { markBagSeen } from '@/commerce/storefront/cart/presses';
import { getServiceTime } from '@/core/dates/serviceTime';
import { queryClient } from '@/core/query/queryClient';
import { refetchStaleData } from '@/core/query/resume';
import { delay } from '@/core/utilities/timing';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { fetchCart } from '@/customer/cart/cart';
import { delayCheckoutUntil } from '@/customer/cart/pendingChanges';
import { logout } from '@/customer/signOut/logout';
import { useRetry } from '@/navigation/page/LoadError/useRetry';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { beginEntry } from '@/screens/drawings/DrawingLaunched/entry/beginEntry';
import { toSize } from '@/screens/drawings/DrawingLaunched/entrySelection';
import { startLogin } from '@/screens/start/login/loginPageQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { useHasFailed } from '@/state/query/useHasFailed';
import { store } from '@/state/store';

/* Presses and page loads while services are busy, slow or unreachable. */

// Without a window, TanStack Query would never refetch automatically.
environmentManager.setIsServer(() => false);

const HANDLE = 'cove-tote-olive';
/** The product costs $135.00, and employees $94.50. */
const { add, fillBag, press, services, setQuantity, time } = simulatePresses(HANDLE);

const between = (from: number, to: number) => ({
  from,
  to,
  // Times are measured in tenths of a second.
  asymmetricMatch: (seconds: number) => seconds >= from && seconds <= to + 0.3,
});
type Span = ReturnType<typeof between>;

const AT_ONCE = between(0, 0.5);
/** Two refreshes of a token are two seconds apart. */
const WITH_TOKEN = between(0, 2);
const CHANGE_FAILED = expect.stringMatching(/didn't get through|Unable to complete checkout/);
const OOPS = 'Oops';

/** The outcome of a press; if it fails, also that of the next one. A page that has failed loads automatically. */
const done = (from: number, to: number) => [{ seconds: between(from, to) }];
const failsWith = (message: unknown, span: Span, next = AT_ONCE) => [
  { seconds: span, message },
  { seconds: next },
];
/** A success within this time, possibly after a visible failure. */
const soon = (maxSeconds: number) => ({
  most: maxSeconds,
  asymmetricMatch: (outcomes: { seconds: number }[]) =>
    outcomes.reduce((sum, { seconds }) => sum + seconds, 0) <= maxSeconds + 0.3,
});
type Outcome = ReturnType<typeof done | typeof failsWith | typeof soon>;

/** The shop's failure. A number is the delay of its responses in seconds. */
type Trouble = Partial<Interception> | number;

const busy = (status: number, seconds?: number) => ({
  status,
  ...(seconds && { headers: { 'retry-after': String(seconds) } }),
});
const once = (interception: Partial<Interception>) => ({ ...interception, times: 1 });

/** The notice may appear a moment later than the failure. */
const failedForAMinute = failsWith(OOPS, between(0, 2), between(58, 125));
/** The same press again waits for the late response, and uses it. */
const late = failsWith(NO_RESPONSE, between(10, 10), between(0, 2));

type Row = {
  situation: string;
  trouble: Trouble;
  plus?: Outcome;
  add?: Outcome;
  /** The outcome for the first item in a bag, if it differs from `add`. */
  first?: Outcome;
  checkout: Outcome;
  page?: Outcome;
};

const rows: Row[] = [
  {
    situation: '429, two seconds, once',
    trouble: once(busy(429, 2)),
    plus: done(2, 4),
    add: done(2, 4),
    checkout: done(2, 4),
    page: done(2, 4),
  },
  {
    situation: '429, two seconds, always',
    trouble: busy(429, 2),
    plus: failsWith(CHANGE_FAILED, between(2, 8)),
    add: failsWith(CHANGE_FAILED, between(2, 8)),
    checkout: failsWith(CHANGE_FAILED, between(2, 8)),
    page: failsWith(OOPS, between(2, 10), between(0, 15)),
  },
  {
    situation: '429, a minute, once',
    trouble: once(busy(429, 60)),
    plus: failsWith(CHANGE_FAILED, AT_ONCE),
    add: failsWith(CHANGE_FAILED, AT_ONCE),
    checkout: done(0, 0),
    page: failedForAMinute,
  },
  {
    situation: '503, a minute, once',
    trouble: once(busy(503, 60)),
    plus: done(0, 10),
    add: done(0, 10),
    checkout: done(0, 0),
    page: failedForAMinute,
  },
  ...[busy(503, 2), busy(503), busy(502)].map((response) => ({
    situation: `${response.status}, ${response.headers ? 'two seconds' : 'no time'}, once`,
    trouble: once(response),
    plus: done(0, 10),
    add: done(0, 10),
    checkout: done(0, 4),
    page: done(1, 4),
  })),
  { situation: '500, once', trouble: once(busy(500)), checkout: done(0, 4) },
  {
    situation: 'response lost',
    trouble: once({ dropsResponse: true }),
    plus: done(0, 5),
    add: done(0, 5),
    checkout: done(0, 4),
  },
  {
    situation: 'network error, once',
    trouble: once({ dropsRequest: true }),
    plus: done(0, 5),
    add: done(0, 5),
    checkout: done(0, 4),
    page: soon(5),
  },
  {
    situation: 'responses take 4 seconds',
    trouble: 4,
    plus: done(4, 4),
    add: done(4, 4),
    checkout: done(4, 4),
    page: done(4, 4),
  },
  {
    situation: 'responses take 12 seconds',
    trouble: 12,
    plus: late,
    add: late,
    checkout: [0, 1].map(() => ({ seconds: between(10, 10), message: NO_RESPONSE })),
    page: done(12, 12),
  },
  {
    situation: 'no connection',
    trouble: { dropsRequest: true },
    plus: failsWith(NO_RESPONSE, between(0, 10)),
    add: failsWith(NO_RESPONSE, between(0, 10)),
    checkout: failsWith(expect.any(String), between(0, 10)),
    page: failsWith(OOPS, between(0, 10)),
  },
];

async function startTrouble(trouble: Trouble): Promise<void> {
  if (typeof trouble === 'number') time.delayResponses(trouble);
  else await services.intercept({ service: 'storefront', ...trouble });
}

/** Ends the shop's failure, but not a delay of its responses. */
async function endTrouble(trouble: Trouble): Promise<void> {
  if (typeof trouble === 'number') return;
  await services.reset();
  if (trouble.dropsRequest && !trouble.times)
    for (const isOnline of [false, true]) onlineManager.setOnline(isOnline);
}

const presses = rows.flatMap(({ add: another, checkout, first = another, plus, situation, trouble }) =>
  [
    { name: '"+"', outcome: plus, before: 1, after: 2, work: () => setQuantity(2) },
    { name: '"Add to Bag"', outcome: another, before: 1, after: 2, work: add },
    { name: '"Add to Bag" with an empty bag', outcome: first, before: 0, after: 1, work: add },
    { name: '"Checkout"', outcome: checkout, before: 1, after: 1, work: prepareCheckout },
  ].flatMap((action) => (action.outcome ? { ...action, situation, trouble } : [])),
);

test.each(presses)('$situation: $name', async ({ after, before, outcome, trouble, work }) => {
  await fillBag(before);
  await startTrouble(trouble);
  const outcomes = [await press(work)];
  if (outcomes[0]?.message) {
    await endTrouble(trouble);
    outcomes.push(await press(work));
  }
  time.delayResponses(0);
  await time.skipMinutes(3);
  const bag = await time.finish(fetchCart());
  expect({ outcomes, pieces: bag?.itemCount }).toEqual({ outcomes: outcome, pieces: after });
});

/** Opens a page like a screen, with the notice of a failure and its "Retry". */
const open = (useContent: () => Pick<UseQueryResult, 'data' | 'failureCount' | 'isError' | 'refetch'>) =>
  runHook(() => {
    const content = useContent();
    const hasFailed = useHasFailed(content);
    const { retry } = useRetry(() => content.refetch({ throwOnError: true }));
    return { isLoaded: Boolean(content.data), hasFailed: !content.data && hasFailed, retry };
  });

/** A product's page retries automatically a few times more than others. */
const contents = {
  'a collection': () => useDefinedQuery(collectionsByHandleQuery(['mens'])),
  'a product': () => useDefinedQuery(productQuery(HANDLE)),
};

const pages = rows.flatMap(({ page, situation, trouble }) =>
  Object.entries(contents).flatMap(([name, useContent]) =>
    page ? { name, outcome: page, situation, trouble, useContent } : [],
  ),
);

/** Waits until a page has loaded or failed. */
async function readState({ getCurrent }: ReturnType<typeof open>) {
  const seconds = await time.until(() => getCurrent().isLoaded || getCurrent().hasFailed);
  return { seconds, message: getCurrent().isLoaded ? undefined : OOPS };
}

test.each(pages)('$situation: the page of $name', async ({ outcome, trouble, useContent }) => {
  await fillBag(0);
  queryClient.clear();
  await startTrouble(trouble);
  const page = open(useContent);
  const outcomes = [await readState(page)];
  if (outcomes[0]?.message) {
    await endTrouble(trouble);
    outcomes.push({ seconds: await time.until(() => page.getCurrent().isLoaded), message: undefined });
  }
  page.close();
  expect(outcomes).toEqual(outcome);
});

test.each(Object.entries(contents))(
  '"Retry" sends a request at once, even during a Retry-After of a minute: the page of %s',
  async (_name, useContent) => {
    queryClient.clear();
    await startTrouble(once(busy(503, 60)));
    const page = open(useContent);
    await readState(page);
    void page.getCurrent().retry();
    expect(await time.until(() => page.getCurrent().isLoaded)).toEqual(AT_ONCE);
    page.close();
  },
);

test.each([
  ['"+"', 1, () => setQuantity(2)],
  ['"Add to Bag"', 1, add],
  ['"Add to Bag" with an empty bag', 0, add],
] as const)(
  'a change is displayed when its response arrives after twelve seconds: %s',
  async (_name, before, work) => {
    await fillBag(before);
    time.delayResponses(12);
    expect(await press(work)).toEqual({ seconds: between(10, 10), message: NO_RESPONSE });
    await time.finish(delay(2500));
    expect(store.getState().cart.data.value?.itemCount).toBe(before + 1);
  },
);

describe('a late response', () => {
  const getBag = () => store.getState().cart.data.value;
  /** Presses while responses take this long. Later ones arrive immediately. */
  const pressInVain = async (work: AsyncAction, late: number) => {
    time.delayResponses(late);
    const pressed = press(work);
    await time.finish(delay(9500));
    time.delayResponses(0);
    expect(await pressed).toEqual({ seconds: between(10, 10), message: NO_RESPONSE });
    // The bag is refetched after a failure.
    await time.finish(delay(500));
  };

  test('doesn’t overwrite a newer change', async () => {
    await fillBag(1);
    await pressInVain(() => setQuantity(2), 12);
    await press(add);
    await time.finish(delay(5000));
    expect(getBag()?.itemCount).toBe(3);
  });

  test('creates a new bag to replace an expired one', async () => {
    await fillBag(1);
    await services.setValue('expiredCarts', [getBag()?.id]);
    await pressInVain(add, 6);
    await time.finish(delay(8000));
    expect(getBag()?.itemCount).toBe(1);
  });

  test.each([
    ['of the same "+"', () => setQuantity(2), 2, AT_ONCE],
    ['of an addition', add, 3, between(4, 4)],
  ] as const)('doesn’t delay "+" while it hangs: %s', async (_case, work, quantity, seconds) => {
    await fillBag(1);
    await pressInVain(work, 28);
    time.delayResponses(4);
    expect(await press(() => setQuantity(quantity))).toEqual({ seconds });
    await time.finish(delay(20_000));
    expect(getBag()?.itemCount).toBe(quantity);
  });

  test('doesn’t restore a removed item', async () => {
    await fillBag(0);
    await pressInVain(add, 12);
    await time.finish(delay(5000));
    markBagSeen(getBag()?.data);
    await press(() => setQuantity(0));
    await press(add);
    expect(getBag()?.itemCount).toBe(1);
  });
});

describe('a request that reaches the shop only after its press has ended', () => {
  /** Presses while requests take twelve seconds to the shop, and responses five. Later ones arrive immediately. */
  const pressInVain = async (work: AsyncAction) => {
    time.delayRequests(12);
    time.delayResponses(5);
    const pressed = press(work);
    await time.finish(delay(9500));
    time.delayRequests(0);
    time.delayResponses(0);
    expect(await pressed).toEqual({ seconds: between(10, 10), message: NO_RESPONSE });
  };
  const countLater = async () => {
    await time.finish(delay(10_000));
    return store.getState().cart.data.value?.itemCount;
  };

  test('is displayed, even if its response is lost', async () => {
    await fillBag(1);
    await services.intercept({
      service: 'storefront',
      match: 'cartApiLinesUpdate',
      ...once({ dropsResponse: true }),
    });
    await pressInVain(add);
    expect(await countLater()).toBe(2);
  });

  test('doesn’t make a newer addition look like a failure', async () => {
    await fillBag(2);
    await pressInVain(() => setQuantity(0));
    await time.finish(delay(3000));
    expect(await press(add)).toEqual({ seconds: AT_ONCE });
    expect(await countLater()).toBe(1);
  });
});

test('a failed addition doesn’t undo a newer one', async () => {
  await fillBag(1);
  await startTrouble({ dropsRequest: true });
  expect(await press(add)).toMatchObject({ message: NO_RESPONSE });
  await endTrouble({ dropsRequest: true });
  await press(() => add(2));
  await press(add);
  const bag = await time.finish(fetchCart());
  expect(bag?.itemCount).toBe(4);
});

test('a change that fails after another request has ended is verified by a refetch', async () => {
  await fillBag(1);
  time.delayResponses(5);
  const reading = fetchCart();
  await time.finish(delay(1000));
  time.delayResponses(0);
  await services.intercept({ service: 'storefront', match: 'cartApiLinesRemove', dropsResponse: true });
  await services.intercept({ service: 'storefront', match: 'cartApiObjectById', dropsRequest: true });
  const removing = press(() => setQuantity(0));
  await time.finish(reading);
  expect(await removing).toMatchObject({ message: NO_RESPONSE });
  await services.reset();
  await time.finish(delay(20_000));
  expect(store.getState().cart.data).toEqual({
    loading: false,
    value: expect.objectContaining({ itemCount: 0 }),
  });
});

test('after a 503 with a Retry-After of a minute, the next "+" is sent', async () => {
  await fillBag(1);
  await startTrouble(once(busy(503, 60)));
  await press(() => setQuantity(2));
  expect(await press(() => setQuantity(3))).toEqual({ seconds: AT_ONCE });
});

/** Simulates ten minutes in which a shopper returns to the app every five seconds. */
async function returnRepeatedly(): Promise<number> {
  const { length } = await services.getReceivedRequests();
  const resumes = setInterval(refetchStaleData, 5000);
  await time.finish(delay(600_000));
  clearInterval(resumes);
  return (await services.getReceivedRequests())
    .slice(length)
    .filter(({ service }) => service === 'storefront').length;
}

test.each([
  ['429, two seconds', busy(429, 2), 12],
  ['503, no time', busy(503), 12],
  ['502, no time', busy(502), 12],
  ['503, two minutes', busy(503, 120), 6],
])('the retries at a shop that stays busy back off: %s', async (_case, trouble, maxSeconds) => {
  await fillBag(1);
  await startTrouble(trouble);
  await time.finish(fetchCart());
  const bag = await returnRepeatedly();
  await services.reset();
  await time.skipMinutes(5);
  await fillBag(0);
  queryClient.clear();
  await startTrouble(trouble);
  const page = open(contents['a collection']);
  const collection = await returnRepeatedly();
  page.close();
  expect({ bag, collection }).toEqual({ bag: between(1, maxSeconds), collection: between(1, maxSeconds) });
});

test.each(['query product(', 'query productsByIds('])(
  'a guest can add a favorite even if a query hangs: %s',
  async (match) => {
    const product = await time.finish(productQuery(HANDLE).fetch());
    // As on the bag's page, which shows the list.
    const list = runHook(() => useWishlist());
    await time.until(() => list.getCurrent().wishlistProducts !== undefined);
    time.delayNext(match, { responseSeconds: 28 });
    const outcome = await press(() => setInWishlist(product?.id ?? '', true));
    expect(outcome).toEqual({ seconds: between(4, 6) });
    expect(await time.until(() => list.getCurrent().wishlistProducts?.length === 1)).toEqual(AT_ONCE);
    await time.finish(setInWishlist(product?.id ?? '', false));
    list.close();
  },
);

test('a sign-in can start, even if the identity service has sent a Retry-After', async () => {
  discoveryService.clearCache();
  await services.intercept({ service: 'identity', ...once(busy(503, 120)) });
  await press(startLogin);
  expect(await press(startLogin)).toEqual({ seconds: AT_ONCE });
});

describe('a member', () => {
  const signIn = async () => {
    await time.finish(authorizeCustomer(services, 'noor@corla.test'));
    await time.finish(fetchAccount());
    await time.finish(fetchVoskCustomer());
  };
  afterEach(() => time.finish(logout()));

  /** Makes a service fail for 25 seconds, in which the app keeps requesting what needs a new token. */
  async function breakService(service: string, request: AsyncAction): Promise<void> {
    await services.intercept({ service, ...busy(503) });
    const interval = setInterval(() => void request().catch(() => undefined), 2500);
    await time.finish(delay(25_000));
    clearInterval(interval);
    await services.reset();
  }

  describe('whose token has expired during an outage of the identity service', () => {
    const expireToken = async (pieces: number) => {
      // Long enough to fill the bag on a busy machine.
      await services.setValue('accountTokenMinutes', 0.03);
      await signIn();
      await fillBag(pieces);
      // The shop has its own clock.
      await wait(1900);
      await breakService('identity', () => customerTagsQuery().fetch({ refetch: 'force' }));
    };

    test.each([
      ['"Add to Bag"', 1, add, 189],
      ['"Add to Bag" with an empty bag', 0, add, 94.5],
      ['"Checkout"', 1, prepareCheckout, 94.5],
    ] as const)('gets the member price after it: %s', async (_name, pieces, work, price) => {
      await expireToken(pieces);
      const outcome = await press(work);
      // A changed bag is refetched once more in the background.
      await time.finish(delay(2500));
      const { data, subtotal } = store.getState().cart.data.value ?? {};
      const { customer } = data?.buyerIdentity ?? {};
      expect({ ...outcome, customer: customer?.email, price: Number(subtotal?.value) }).toEqual({
        seconds: WITH_TOKEN,
        customer: 'noor@corla.test',
        price,
      });
    });

    test('can load a page after it', async () => {
      await expireToken(0);
      queryClient.clear();
      const page = open(() => useDefinedQuery(customerTagsQuery()));
      expect(await readState(page)).toEqual({ seconds: WITH_TOKEN });
      page.close();
    });
  });

  describe('whose token ends soon', () => {
    /**
     * Gives a member with a full bag a token that lasts for some minutes to the app, but for two seconds to the shop.
     */
    const prepare = async (minutes: number) => {
      await signIn();
      await fillBag(1);
      await services.setValue('accountTokenMinutes', 0.03);
      const session = await time.finish(authorizeCustomer(services, 'noor@corla.test'));
      await services.setValue('accountTokenMinutes', 60);
      const expiresAt = getServiceTime() + minutes * 60_000;
      await time.finish(setCustomerAccountSessionState({ ...session, expiresAt }));
    };
    const failOnce = () =>
      services.intercept({ service: 'identity', match: 'refresh_token', ...once(busy(503)) });
    const delayBoth = () => {
      time.delayNext('refresh_token', { responseSeconds: 3 });
      void delayCheckoutUntil(delay(3000));
    };

    test.each([
      ['takes as long as a change of the bag', 4, delayBoth, between(3, 3)],
      ['fails at first', 9, failOnce, between(2, 4)],
      ['starts only while the bag is fetched', 4, () => time.delayResponses(2), between(8, 10)],
    ])('pays the displayed price, even if the refresh %s', async (_case, minutes, breakRefresh, seconds) => {
      await prepare(minutes);
      await breakRefresh();
      const pressed = await press(prepareCheckout);
      // By the time that they have typed their card's number, the old token has expired.
      await wait(1900);
      const url = store.getState().cart.data.value?.webviewCheckoutUrl ?? '';
      expect(await (await services.fetch(url)).text()).toContain('$94.50');
      expect(pressed).toEqual({ seconds });
    });

    test('pays for what they add while the token is refreshed', async () => {
      await prepare(4);
      time.delayNext('refresh_token', { responseSeconds: 3 });
      time.delayNext('cartApiLinesUpdate', { responseSeconds: 3 });
      const pressed = press(prepareCheckout);
      await time.finish(delay(1000));
      expect(await Promise.all([pressed, press(() => setQuantity(2))])).toEqual([
        { seconds: between(4, 4) },
        { seconds: between(3, 3) },
      ]);
    });

    test('pays the displayed price, even if the bag loaded late while the identity service was down', async () => {
      await prepare(4);
      await services.intercept({ service: 'identity', match: 'refresh_token', ...busy(503) });
      const pressed = press(prepareCheckout);
      await time.finish(delay(2500));
      time.delayResponses(9.6);
      await pressed;
      time.delayResponses(0);
      await services.reset();
      await time.finish(delay(1500));
      await press(prepareCheckout);
      await wait(1900);
      const url = store.getState().cart.data.value?.webviewCheckoutUrl ?? '';
      expect(await (await services.fetch(url)).text()).toContain('$94.50');
    });

    const HAS_WARNING = failsWith(expect.stringMatching('may cost more'), between(4, 6), between(4, 6));
    test.each([
      ['sees a warning before the payment', 4, HAS_WARNING],
      ['can pay without a warning', 7, done(4, 4)],
    ])('%s, if the refresh hangs with %d minutes left', async (_case, minutes, outcome) => {
      await prepare(minutes);
      time.delayNext('refresh_token', { responseSeconds: 28 });
      const outcomes = [await press(prepareCheckout)];
      if (outcomes[0]?.message) outcomes.push(await press(prepareCheckout));
      expect(outcomes).toEqual(outcome);
    });
  });

  describe('can enter a drawing', () => {
    const open = async (id: string, variantIndex = 0) => {
      const drawing = await time.finish(drawingQuery(id).fetch());
      const size = drawing?.product.variants.nodes[variantIndex];
      if (!drawing || !size) throw new Error('There is no such drawing.');
      return () => beginEntry({ drawing, drawingType: 'ONLINE', selectedSize: toSize(size) });
    };
    const choose = async () => {
      await signIn();
      return open('402');
    };
    const refetchBuddies = () => buddiesQuery().fetch({ refetch: 'force' });

    test('even if another request to the back-end got a 503', async () => {
      const enter = await choose();
      await services.intercept({ service: 'vosk', ...once(busy(503, 60)) });
      await press(refetchBuddies);
      expect(await press(enter)).toEqual({ seconds: AT_ONCE });
    });

    test.each(['query drawing(', 'query cart('])('even if a query hangs: %s', async (match) => {
      const enter = await choose();
      await press(enter);
      time.delayNext(match, { responseSeconds: 28 });
      expect(await press(enter)).toEqual({ seconds: between(4, 6) });
    });

    test('while each response takes five seconds', async () => {
      const enter = await choose();
      time.delayResponses(5);
      expect(await press(enter)).toEqual({ seconds: between(10, 20) });
    });

    test('while the entry in another one hangs, but gets no second cart for another size', async () => {
      const enter = await choose();
      const [enterOther, chooseOther] = [await open('401'), await open('402', 1)];
      time.delayNext('mutation cartCreate', { responseSeconds: 14 });
      expect(await press(enter)).toMatchObject({ message: NO_RESPONSE });
      expect(await press(enterOther)).toEqual({ seconds: AT_ONCE });
      expect(await press(chooseOther)).toEqual({ seconds: between(2, 5) });
      const sent = (await services.getReceivedRequests()).filter(({ body }) =>
        body.includes('mutation cartCreate'),
      );
      expect(sent).toHaveLength(2);
    });

    test('in a store, once: the same press again uses the late response', async () => {
      await signIn();
      const [shop] = storeRows;
      Object.assign(navigator, {
        geolocation: {
          getCurrentPosition: (callback: (at: object) => void) => callback({ coords: shop?.address }),
        },
        permissions: { query: async () => ({ state: 'granted' }) },
      });
      const shopId = idOfStore(shop?.handle ?? '');
      const appCheckToken = (await getAppCheckToken()) ?? '';
      const show = jest.fn(async () => undefined);
      const enter = () => createInStoreDrawingEntry('402', shopId, 'none', appCheckToken, show);
      time.delayResponses(12);
      expect(await press(enter)).toEqual({ seconds: between(10, 10), message: NO_RESPONSE });
      expect(await press(enter)).toEqual({ seconds: between(0, 2) });
      const sent = (await services.getReceivedRequests()).filter(({ body }) =>
        /drawingEntryInStoreCreate/.test(body),
      );
      expect(sent).toHaveLength(1);
      expect(show).toHaveBeenCalledTimes(1);
    });

    test('as soon as the back-end is available again', async () => {
      const enter = await choose();
      const token = await readVoskTokens();
      await storeVoskTokens({ ...token, expiresAt: new Date(0).toISOString() });
      await breakService('vosk', refetchBuddies);
      expect(await press(enter)).toEqual({ seconds: WITH_TOKEN });
    });
  });
});
