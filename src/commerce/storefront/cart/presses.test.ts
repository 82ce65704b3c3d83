import { CartErrorCode, CartWarningCode } from '@framework/storefront-api/enumerations';
import { startNewSession } from '@/core/session/session';
import { getLineKey } from './bagLines';
import { findShortages } from './bagNotices';
import {
  getPresses,
  type Press,
  planLines,
  resolveBagPresses,
  resolveLinePresses,
  storeRefusal,
} from './presses';
import { ShopifyError } from './ShopifyError';

const SHIRT = { attributes: [], merchandiseId: 'shirt' };
const HAT = { attributes: [], merchandiseId: 'hat' };

/** The shop's bag with some shirts and hats. */
const makeBag = (...pieces: number[]) => ({
  id: 'bag',
  lines: {
    edges: [SHIRT, HAT].flatMap(({ merchandiseId: id }, index) => {
      const quantity = pieces[index] ?? 0;
      const merchandise = { id, product: { title: id } };
      return quantity ? { node: { attributes: [], id: `line of ${id}`, merchandise, quantity } } : [];
    }),
  },
});
type Bag = ReturnType<typeof makeBag>;

/** The outcomes of the presses, in their order. */
const outcomes: string[] = [];

function press(change: Omit<Press, 'failures' | 'message' | 'reject' | 'resolve'>): Press {
  const index = outcomes.push('pending') - 1;
  const end = (outcome: string) => {
    outcomes[index] = outcome;
  };
  const added = {
    // Any object would do: presses with the same one may share a request.
    batch: outcomes,
    failures: 0,
    message: 'Refused',
    ...change,
    reject: (error: unknown) => end(`${error}`),
    resolve: () => end('done'),
  };
  getPresses().add(added);
  return added;
}
const add = (quantity = 1, content = SHIRT) =>
  press({ content, key: getLineKey(content), kind: 'add', quantity });
const set = (quantity: number) => press({ key: 'line of shirt', kind: 'set', quantity });

/** Plans the next request, and returns its lines, such as "3 shirt". */
function plan(pending: Press, bag = makeBag(1)): string[] {
  const lines = planLines(pending, bag);
  return lines.map(({ inBag, content, quantity }) => `${quantity} ${(inBag ?? content)?.merchandiseId}`);
}

const shortage = (target: string) => ({
  code: CartWarningCode.MerchandiseNotEnoughStock,
  message: `No ${target}.`,
  target: `line of ${target}`,
});

/** Simulates a response with fewer pieces than requested. */
function respondShort(pending: Press, response: Bag, bag = makeBag(1)): void {
  const warnings = response.lines.edges.map(({ node }) => shortage(node.merchandise.id));
  const lines = planLines(pending, bag);
  for (const line of lines) {
    const reasons = findShortages(response, line, warnings);
    const changedLine = response.lines.edges.find(
      ({ node }) => node.merchandise.id === line.content?.merchandiseId,
    );
    resolveLinePresses(line.presses, changedLine?.node.quantity ?? 0, new ShopifyError(reasons));
  }
}

beforeEach(() => {
  startNewSession();
  outcomes.length = 0;
});

test('two quick additions share a request', () => {
  const presses = [add(), add()];
  expect(presses.map((pending) => plan(pending))).toEqual([['3 shirt'], ['3 shirt']]);
  resolveBagPresses(makeBag(3));
  expect(outcomes).toEqual(['done', 'done']);
});

test('an addition that took effect twice has succeeded', () => {
  plan(add(), makeBag());
  resolveBagPresses(makeBag(2));
  expect(outcomes).toEqual(['done']);
});

test.each([
  ['2 left: the press succeeds', 3, 'done'],
  ['none left: the press fails', 1, 'ShopifyError: No shirt.'],
])('adding 4 pieces when the shop has %s', (_name, quantity, end) => {
  respondShort(add(4), makeBag(quantity));
  expect(outcomes).toEqual([end]);
});

test('of two additions of the last piece, the first succeeds and the second fails', () => {
  add();
  respondShort(add(), makeBag(2));
  expect(outcomes).toEqual(['done', 'ShopifyError: No shirt.']);
});

test('if two lines get fewer pieces, each press fails with the reason of its line', () => {
  add(1, SHIRT);
  respondShort(add(1, HAT), makeBag(1, 1), makeBag(1, 1));
  expect(outcomes).toEqual(['ShopifyError: No shirt.', 'ShopifyError: No hat.']);
});

test('if the shop refuses two presses on "+", only the newest one fails', () => {
  const [first, second] = [set(2), set(3)];
  const limit = new ShopifyError([{ code: CartErrorCode.MaximumExceeded, message: 'Only two.' }]);
  storeRefusal(planLines(first, makeBag(1)), limit);
  expect([first.refusal, second.refusal]).toEqual([undefined, limit]);
});

test('lines that are refused together are then requested one by one', () => {
  const [shirt, hat] = [add(1, SHIRT), add(1, HAT)];
  const planBoth = () => [shirt, hat].map((pending) => plan(pending, makeBag()));
  expect(planBoth()).toEqual([
    ['1 shirt', '1 hat'],
    ['1 shirt', '1 hat'],
  ]);
  storeRefusal(planLines(shirt, makeBag()), new ShopifyError([]));
  expect(planBoth()).toEqual([['1 shirt'], ['1 hat']]);
});

test('a line is found, though the shop returns its attributes in another order', () => {
  const attributes = [
    { key: 'inApp', value: 'true' },
    { key: 'gift', value: 'yes' },
  ];
  expect(getLineKey({ ...SHIRT, attributes })).toBe(
    getLineKey({ ...SHIRT, attributes: attributes.toReversed() }),
  );
});
