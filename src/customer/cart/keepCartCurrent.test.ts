import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { focusManager } from '@tanstack/react-query';
import { invalidateAndRefreshBag } from '@/commerce/storefront/cart/bagCache';
import { storefrontResponseCount } from '@/commerce/storefront/storefrontResponseCount';
import { refetchStaleData } from '@/core/query/resume';
import { getCartError } from '@/state/selectors/cart';
import { store } from '@/state/store';
import { fetchCart } from './cart';
import { keepCartCurrent } from './keepCartCurrent';

jest.useFakeTimers();

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** Mocks the shop, since hours pass here. */
const mockRead = jest.fn<Promise<object>, []>();
jest.mock('@/commerce/storefront/cart/storedBags', () => ({ hasStoredCart: async () => true }));
jest.mock('@/commerce/storefront/cart/shopBag', () => ({ shopBag: { fetch: mockRead } }));

const rejectAsBusy = async () => {
  throw new GraphQLClientError({ status: 503 });
};
const resolveEmptyBag = async () => ({ items: [] });
const rejectAfter = (ms: number) => () =>
  new Promise<object>((_resolve, reject) => void setTimeout(reject, ms, new Error('Network Error')));
const rejectQuickly = rejectAfter(20);
const rejectSlowly = rejectAfter(30 * SECOND);

const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const repeat = (times: number, gap: number, run: () => void) => async () => {
  for (let time = 0; time < times; time += 1) {
    run();
    await wait(gap);
  }
};
const simulateShopResponse = () => storefrontResponseCount.setState(storefrontResponseCount.getState() + 1);

let stop: () => void;

beforeEach(async () => {
  for (const method of ['error', 'info', 'log', 'warn'] as const) {
    jest.spyOn(console, method).mockImplementation();
  }
  mockRead.mockImplementation(resolveEmptyBag);
  stop = keepCartCurrent();
  await fetchCart();
  mockRead.mockClear();
});
afterEach(() => stop());

test.each([
  ['fifty resumes while it is fresh', resolveEmptyBag, repeat(50, SECOND, refetchStaleData), 0],
  ['an hour with a resume each minute', resolveEmptyBag, repeat(60, MINUTE, refetchStaleData), 10],
  ['ten minutes without a connection', rejectQuickly, () => wait(10 * MINUTE), 10],
  ['fifty resumes without a connection', rejectQuickly, repeat(50, 10 * SECOND, refetchStaleData), 60],
  ['fifty resumes while the shop hangs', rejectSlowly, repeat(50, 2 * SECOND, refetchStaleData), 10],
  ['fifty resumes while the shop is busy', rejectAsBusy, repeat(50, 2 * SECOND, refetchStaleData), 10],
  [
    'fifty responses of a shop that refuses the bag',
    rejectQuickly,
    repeat(50, SECOND, simulateShopResponse),
    10,
  ],
])('the bag is not requested too often: %s', async (_name, read, run, maximum) => {
  mockRead.mockImplementation(read);
  if (read !== resolveEmptyBag) void fetchCart();
  await run();
  expect(mockRead.mock.calls.length).toBeLessThanOrEqual(maximum);
});

test.each([
  ['automatically', () => wait(10 * SECOND)],
  ['at the next resume', repeat(1, SECOND, refetchStaleData)],
])('a bag that could not be loaded is refetched %s', async (_name, run) => {
  mockRead.mockImplementation(rejectQuickly);
  void fetchCart();
  await wait(SECOND);
  expect(getCartError(store.getState())).toBeDefined();
  mockRead.mockImplementation(resolveEmptyBag);
  await run();
  expect(getCartError(store.getState())).toBeUndefined();
  expect(mockRead).toHaveBeenCalledTimes(3);
});

test('a change on another device is loaded at once, or at the next resume if the app is in the background', async () => {
  await repeat(3, SECOND, invalidateAndRefreshBag)();
  expect(mockRead).toHaveBeenCalledTimes(3);
  focusManager.setFocused(false);
  await repeat(50, SECOND, invalidateAndRefreshBag)();
  expect(mockRead).toHaveBeenCalledTimes(3);
  focusManager.setFocused(true);
  await wait(SECOND);
  expect(mockRead).toHaveBeenCalledTimes(4);
});
