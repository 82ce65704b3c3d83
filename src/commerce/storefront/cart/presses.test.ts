import { CartErrorCode, CartWarningCode } from '@framework/storefront-api/enumerations';
import { startNewSession } from '@/core/session/session';
import { getGoodsKey } from './bagLines';
import { findShortages } from './bagNotices';
import { getPresses, type Press, planLines, refuse, settleBag, settleLine } from './presses';
import { ShopifyError } from './ShopifyError';

const SHIRT = { attributes: [], merchandiseId: 'shirt' };
const HAT = { attributes: [], merchandiseId: 'hat' };

/** The shop's bag with some shirts and hats. */
const makeBag = (...pieces: number[]) => ({
  id: 'bag',
  lines: {
    edges: [SHIRT, HAT].flatMap(({ merchandiseId: id }, place) => {
      const quantity = pieces[place] ?? 0;
      const merchandise = { id, product: { title: id } };
      return quantity ? { node: { attributes: [], id: `line of ${id}`, merchandise, quantity } } : [];
    }),
  },
});
type Bag = ReturnType<typeof makeBag>;

/** What has become of the presses, in their order. */
const ends: string[] = [];

function press(wish: Pick<Press, 'goods' | 'key' | 'kind' | 'pieces'>): Press {
  const place = ends.push('pending') - 1;
  const end = (words: string) => {
    ends[place] = words;
  };
  const added = {
    batch: ends,
    failures: 0,
    message: 'Refused',
    ...wish,
    reject: (error: unknown) => end(`${error}`),
    resolve: () => end('done'),
    shop: Object.create(null),
  };
  getPresses().add(added);
  return added;
}
const add = (pieces = 1, goods = SHIRT) => press({ goods, key: getGoodsKey(goods), kind: 'add', pieces });
const set = (pieces: number) => press({ key: 'line of shirt', kind: 'set', pieces });

/** Plans the next request, and returns its lines, such as "3 shirt". */
function ask(pending: Press, bag = makeBag(1)): string[] {
  const lines = planLines(pending, bag);
  return lines.map(({ inBag, goods, quantity }) => `${quantity} ${(inBag ?? goods)?.merchandiseId}`);
}

const shortage = (target: string) => ({
  code: CartWarningCode.MerchandiseNotEnoughStock,
  message: `No ${target}.`,
  target: `line of ${target}`,
});

/** Lets the shop respond with a bag that has fewer pieces than it was asked for. */
function respondShort(pending: Press, response: Bag, bag = makeBag(1)): void {
  const warnings = response.lines.edges.map(({ node }) => shortage(node.merchandise.id));
  const lines = planLines(pending, bag);
  for (const line of lines) {
    const reasons = findShortages(response, line, warnings);
    const has = response.lines.edges.find(({ node }) => node.merchandise.id === line.goods?.merchandiseId);
    settleLine(line.presses, has?.node.quantity ?? 0, new ShopifyError(reasons));
  }
}

beforeEach(() => {
  startNewSession();
  ends.length = 0;
});

test('two quick additions are one request, and end with it', () => {
  const presses = [add(), add()];
  expect(presses.map((pending) => ask(pending))).toEqual([['3 shirt'], ['3 shirt']]);
  settleBag(makeBag(3));
  expect(ends).toEqual(['done', 'done']);
});

test('an addition that has come twice is made, and no more is requested', () => {
  ask(add(), makeBag());
  settleBag(makeBag(2));
  expect(ends).toEqual(['done']);
});

test.each([
  ['2 more: the press has these', 3, 'done'],
  ['no more: the press is refused', 1, 'ShopifyError: No shirt.'],
])('who adds 4 pieces, while the shop has %s', (_name, pieces, end) => {
  respondShort(add(4), makeBag(pieces));
  expect(ends).toEqual([end]);
});

test('of two additions of the last piece, the oldest is made, and the newest fails', () => {
  add();
  respondShort(add(), makeBag(2));
  expect(ends).toEqual(['done', 'ShopifyError: No shirt.']);
});

test('of two lines that get fewer pieces, each press is told the reason of its own', () => {
  add(1, SHIRT);
  respondShort(add(1, HAT), makeBag(1, 1), makeBag(1, 1));
  expect(ends).toEqual(['ShopifyError: No shirt.', 'ShopifyError: No hat.']);
});

test('of two presses on "+" that the shop refuses, the newest one is refused', () => {
  const [first, second] = [set(2), set(3)];
  const limit = new ShopifyError([{ code: CartErrorCode.MaximumExceeded, message: 'Only two.' }]);
  refuse(planLines(first, makeBag(1)), limit);
  expect([first.refusal, second.refusal]).toEqual([undefined, limit]);
});

test('lines that are refused together are asked for one by one', () => {
  const [shirt, hat] = [add(1, SHIRT), add(1, HAT)];
  const askBoth = () => [shirt, hat].map((pending) => ask(pending, makeBag()));
  expect(askBoth()).toEqual([
    ['1 shirt', '1 hat'],
    ['1 shirt', '1 hat'],
  ]);
  refuse(planLines(shirt, makeBag()), new ShopifyError([]));
  expect(askBoth()).toEqual([['1 shirt'], ['1 hat']]);
});

test('a line is found, though the shop returns its attributes in another order', () => {
  const attributes = [
    { key: 'inApp', value: 'true' },
    { key: 'gift', value: 'yes' },
  ];
  expect(getGoodsKey({ ...SHIRT, attributes })).toBe(
    getGoodsKey({ ...SHIRT, attributes: attributes.toReversed() }),
  );
});
