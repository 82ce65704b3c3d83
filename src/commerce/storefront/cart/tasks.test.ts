import { CartWarningCode } from '@framework/storefront-api/enumerations';
import { changeSession } from '@/core/session/session';
import { getGoodsKey } from './bagLines';
import { ShopifyError } from './ShopifyError';
import { createRequest, trackRequest } from './sendChange';
import { findShortages, giveUp, handleRefusal, settleTasks } from './settleTasks';
import { addTask, type LineChange, type Task } from './tasks';
import { findWrongLines, followOtherTab, getWanted, makeAddition, trackLine } from './trackedLines';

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

/** All tasks of a test may go in one request. */
const batch = {};

const task = (change: LineChange, goods = SHIRT): Task =>
  addTask({ batch, change, line: trackLine(goods), message: 'Refused', pressedAt: 0 });
const add = (pieces = 1, goods = SHIRT) =>
  task(makeAddition(trackLine(goods), pieces, `${pieces} more`), goods);
const set = (quantity: number) => task({ kind: 'set', quantity });

const limit = new ShopifyError([{ code: 'MAXIMUM_EXCEEDED', message: 'Only two.' }]);
const shortage = { code: CartWarningCode.MerchandiseNotEnoughStock, message: 'No more.', target: '' };

const getStates = (tasks: readonly Task[]) => tasks.map(({ state }) => state);

/** Compares a bag, and sends the request for what it lacks for a task. */
function send(pending: Task, bag = makeBag(1), answer = new Promise<never>(() => {})) {
  settleTasks(bag);
  const request = createRequest(pending, bag);
  trackRequest(request, answer);
  return request;
}

/** Gives the lines of the next request for a task, such as "3 shirt". */
const ask = (pending: Task, bag?: ReturnType<typeof makeBag>): string[] =>
  send(pending, bag).lines.map(({ quantity, tracked }) => `${quantity} ${tracked.goods.merchandiseId}`);

beforeEach(() => {
  changeSession();
  settleTasks(makeBag(1));
});

test('two quick additions are one request, and end with it', () => {
  const tasks = [add(), add()];
  expect(tasks.map((pending) => ask(pending))).toEqual([['3 shirt'], ['3 shirt']]);
  settleTasks(makeBag(3));
  expect(getStates(tasks)).toEqual(['done', 'done']);
});

test.each([
  ['2 more: the task is done with these', 3, 'done', '4 shirt'],
  ['no more: the task is refused', 1, 'failed', '2 shirt'],
])('who adds 4 pieces, while the shop has %s', (_name, pieces, end, next) => {
  const pending = add(4);
  const bag = makeBag(pieces);
  settleTasks(bag, findShortages(send(pending), { cart: bag, warnings: [shortage] }));
  expect(pending.state).toBe(end);
  expect(ask(add(), bag)).toEqual([next]);
});

test('a line is found, though the shop gives its attributes in another order', () => {
  const attributes = [
    { key: 'inApp', value: 'true' },
    { key: 'gift', value: 'yes' },
  ];
  expect(getGoodsKey({ ...SHIRT, attributes })).toBe(
    getGoodsKey({ ...SHIRT, attributes: attributes.toReversed() }),
  );
});

test('of two additions of the last piece, the oldest is made, and the newest fails', () => {
  const [oldest, newest] = [add(), add()];
  const bag = makeBag(2);
  settleTasks(bag, findShortages(send(oldest), { cart: bag, warnings: [shortage] }));
  expect(getStates([oldest, newest])).toEqual(['done', 'failed']);
});

test('of two lines that get fewer pieces, each task is told the reason of its own', () => {
  const tasks = [add(1, SHIRT), add(1, HAT)];
  const bag = makeBag(1, 1);
  const warnings = ['shirt', 'hat'].map((target) => ({
    ...shortage,
    message: `No ${target}.`,
    target: `line of ${target}`,
  }));
  settleTasks(bag);
  for (const pending of tasks)
    settleTasks(bag, findShortages(createRequest(pending, bag), { cart: bag, warnings }));
  expect(tasks.map(({ error }) => `${error}`)).toEqual([
    'ShopifyError: Refused - No shirt.',
    'ShopifyError: Refused - No hat.',
  ]);
});

test.each([
  ['is as before: the newest task fails', makeBag(1), 'failed', '2 shirt'],
  ['has other pieces: they are asked for again', makeBag(2), 'pending', '3 shirt'],
])('after the refusal of two tasks on "+", the bag %s', (_name, bag, end, next) => {
  const [first, second] = [set(2), set(3)];
  handleRefusal(send(first), limit);
  settleTasks(bag);
  expect(second.state).toBe(end);
  expect(ask(first, bag)).toEqual([next]);
});

test('lines that are refused together are asked for one by one', () => {
  const [shirt, hat] = [add(1, SHIRT), add(1, HAT)];
  const askAll = () => [shirt, hat].map((pending) => ask(pending, makeBag()));
  expect(askAll()).toEqual([
    ['1 shirt', '1 hat'],
    ['1 shirt', '1 hat'],
  ]);
  handleRefusal(send(shirt, makeBag()), limit);
  expect(askAll()).toEqual([['1 shirt'], ['1 hat']]);
});

test.each([
  ['the same addition means the same pieces', 2, 'done'],
  ['another addition means more', 1, 'pending'],
])('after "There is no answer", %s', (_name, pieces, end) => {
  const first = add(2);
  send(first);
  giveUp(first);
  const second = add(pieces);
  settleTasks(makeBag(3));
  expect(second.state).toBe(end);
});

test.each([
  ['an addition isn’t made', () => add(2), '3 shirt'],
  ['what a "Remove" may have taken out isn’t put back', () => set(0), '2 shirt'],
])('when a task gets no answer beside another one, %s', (_name, task, next) => {
  const [failing, pending] = [task(), add(2)];
  send(pending);
  giveUp(failing);
  expect(ask(pending)).toEqual([next]);
});

test.each([
  ['has removed them: they are added again', 0, '2 shirt'],
  ['has added more: all of these stay', 5, undefined],
])('after "There is no answer" to 2 more pieces, another tab %s', (_name, pieces, next) => {
  const first = add(2);
  send(first);
  giveUp(first);
  followOtherTab(['shirt']);
  settleTasks(makeBag(pieces));
  expect(ask(add(2), makeBag(pieces))[0]).toBe(next);
});

/** Sends the request for a task, which ends while that hangs. Gives the function that ends the request. */
function leaveHanging(pending: Task, end: () => void): () => Promise<void> {
  let fail = () => {};
  const answer = new Promise<never>((_resolve, reject) => {
    fail = reject;
  });
  send(pending, undefined, answer);
  end();
  return async () => {
    fail();
    await new Promise(setImmediate);
  };
}

test.each([
  ['too many pieces are taken out', 5, settleTasks, [3]],
  ['missing pieces come back', 1, settleTasks, [3]],
  ['what had no answer may be made or not', 1, undefined, []],
  ['what had no answer is made once', 5, undefined, [3]],
])('after a late request, %s', async (_name, pieces, settle, repaired) => {
  const pending = add(2);
  const endLate = leaveHanging(pending, () => (settle ? settle(makeBag(3)) : giveUp(pending)));
  await endLate();
  const bag = makeBag(pieces);
  settleTasks(bag);
  expect(findWrongLines(bag).map((line) => getWanted(bag, line))).toEqual(repaired);
});

test('a line that another device changes is no mistake once all requests for it have ended', async () => {
  const endLate = leaveHanging(add(), () => settleTasks(makeBag(2)));
  await endLate();
  settleTasks(makeBag(2));
  expect(findWrongLines(makeBag(5))).toEqual([]);
});

test('a line is checked again when a request lands after its repair', async () => {
  const endLate = leaveHanging(add(), () => settleTasks(makeBag(2)));
  addTask({ change: { kind: 'repair' }, message: 'Refused', pressedAt: 0, line: trackLine(SHIRT) });
  settleTasks(makeBag(2));
  await endLate();
  expect(findWrongLines(makeBag(3))).toHaveLength(1);
});
