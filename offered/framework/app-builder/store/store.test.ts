import { map, of } from 'rxjs';
import { createActionCreator, matches, ofType } from './actions';
import { forEachId, restartedBy, startedBy } from './effects';
import { createEntityAdaptor, EMPTY_ENTITY_STATE, type EntityState } from './entities';
import { initializeStore } from './initializeStore';
import { createLens, withLens } from './lenses';
import { combineActionReducers, on } from './reducers';
import { Store } from './Store';

const add = createActionCreator({ actionKey: 'sum:add', callback: (value: number) => value });
const double = createActionCreator({ actionKey: 'sum:double', callback: () => undefined });

const createSumStore = () =>
  initializeStore({
    initialState: 0,
    reducers: [
      on(
        matches(add),
        ({ payload }) =>
          (sum: number) =>
            sum + payload,
      ),
      on(matches(double), () => (sum: number) => sum * 2),
    ],
  });

afterEach(() => jest.restoreAllMocks());

describe('a store', () => {
  test('passes an action to all effects before it handles the actions that they dispatch', () => {
    const store = createSumStore();
    const events: string[] = [];
    store.registerEffect((action$) =>
      action$.pipe(
        ofType(add),
        map(() => double.create()),
      ),
    );
    store.registerEffect((action$, state$) => {
      state$.subscribe((state) => events.push(`state ${state}`));
      action$.subscribe(({ actionKey }) => events.push(`${actionKey} at ${store.state}`));
      return of();
    });
    store.dispatch(add.create(3));
    expect(events).toEqual(['state 0', 'state 3', 'sum:add at 3', 'state 6', 'sum:double at 6']);
  });

  test('continues after an error in a reducer, handler or effect, and logs no payload', () => {
    const log = jest.spyOn(console, 'error').mockImplementation();
    const store = new Store(0);
    store.registerReducer(
      combineActionReducers<number>(
        on(matches(add), () => (): number => {
          throw new Error('no reducer');
        }),
        on(
          matches(add),
          ({ payload }) =>
            () =>
              payload,
        ),
        on(matches(double), () => (sum) => sum * 2),
      ),
    );
    store.registerHandler(({ payload }) => {
      if (payload === 1) throw new Error('no handler');
    });
    store.registerEffect((action$) =>
      action$.pipe(
        ofType(add),
        map(({ payload }) => {
          if (payload === 1) throw new Error('one');
          return double.create();
        }),
      ),
    );
    store.registerEffect(() => {
      throw new Error('never begins');
    });
    for (const value of [1, 5]) store.dispatch(add.create(value));
    expect(store.state).toBe(10);
    expect(log).toHaveBeenCalledTimes(5);
    expect(JSON.stringify(log.mock.calls)).not.toContain('payload');
  });

  test('does not emit an unchanged state', () => {
    const store = new Store({ a: 1 });
    const states: unknown[] = [];
    store.state$.subscribe((state) => states.push(state));
    store.registerReducer(() => withLens(createLens<{ a: number }>().extendWithPath('a'))(() => 1));
    store.dispatch(add.create(0));
    expect(states).toHaveLength(1);
  });
});

test.each([
  [{ productId: '7' }, { productId: 7 }, true],
  [{ a: '1', b: '2' }, { b: '2', a: '1' }, true],
  [{ a: '1' }, { a: '1', b: '2' }, false],
  [{ a: '1' }, { a: '2' }, false],
  [undefined, {}, true],
])('an action of %j matches a creator for %j: %s', (actionIds, creatorIds, expected) => {
  const creator = (metadata?: Record<string, string | number>) =>
    createActionCreator({ actionKey: 'product:fetch', metadata, callback: () => null });
  expect(matches(creator(creatorIds))(creator(actionIds).create())).toBe(expected);
});

describe('a lens', () => {
  type State = { shops: Record<string, { name?: string }> };
  const state: State = { shops: { north: { name: 'North' } } };
  const nameLens = (id: string) => createLens<State>().extendWithPath('shops', id, 'name');

  test('writes along its path, and creates no missing records', () => {
    expect(nameLens('north').set('N')(state)).toEqual({ shops: { north: { name: 'N' } } });
    expect(nameLens('north').set('North')(state)).toBe(state);
    expect(nameLens('south').set('S')(state)).toBe(state);
    expect(withLens(nameLens('south'))(() => 'S')(state)).toBe(state);
  });

  test('does not read inherited properties', () => {
    expect(createLens<State>().extendWithPath('shops', 'constructor').get(state)).toBeUndefined();
  });
});

test('a collection keeps the order of its records, and stays the same object if nothing changes', () => {
  type Item = { id: number; name: string };
  const { reducers, selectors } = createEntityAdaptor({
    idSelector: ({ id }: Item) => id,
    lens: createLens<EntityState<Item>>(),
  });
  const two = reducers.addMany([
    { id: 2, name: 'b' },
    { id: 1, name: 'a' },
  ])(EMPTY_ENTITY_STATE);
  expect(selectors.selectAll(two).map(({ name }) => name)).toEqual(['b', 'a']);
  expect(reducers.addOne({ id: 2, name: 'x' })(two)).toBe(two);
  expect(reducers.removeOne('3')(two)).toBe(two);
  expect(selectors.selectAll(reducers.setOne({ id: 2, name: 'c' })(two))[0]).toEqual({ id: 2, name: 'c' });
  expect(reducers.removeOne(2)(two).ids).toEqual(['1']);
});

test('keeps the stream of an id running while other ids are added and removed', () => {
  const started: string[] = [];
  const store = new Store<readonly string[]>([]);
  store.registerReducer((action) => () => action.payload as string[]);
  store.registerEffect((action$, ids$) =>
    forEachId(ids$, (id) => {
      started.push(id);
      return action$.pipe(ofType(double));
    }),
  );
  const setIds = createActionCreator({ actionKey: 'list', callback: (...ids: string[]) => ids });
  store.dispatch(setIds.create('a'));
  store.dispatch(setIds.create('a', 'b'));
  store.dispatch(setIds.create('b'));
  store.dispatch(setIds.create('a', 'b'));
  expect(started).toEqual(['a', 'b', 'a']);
});

test('an effect that is started by an action receives it once, even if the effect is restarted', () => {
  const events: unknown[] = [];
  const store = new Store(0);
  const follow = restartedBy<number>(matches(double), (action$) =>
    action$.pipe(
      ofType(add),
      map(({ payload }) => {
        events.push(payload);
        return { actionKey: 'seen', payload };
      }),
    ),
  );
  store.registerEffect(startedBy(matches(add), follow));
  for (const action of [double.create(), add.create(1), double.create(), add.create(2)])
    store.dispatch(action);
  expect(events).toEqual([1, 2]);
});
