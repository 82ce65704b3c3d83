import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import { Store } from '@framework/app-builder/store/Store';
import { asyncValue } from './asyncValue';
import { createActionFactory } from './recordActions';

type Shelf = { books: AsyncState<string[]> };

const action = createActionFactory(({ shelfId }: { shelfId: string }) => ({ shelfId }));
const fetchBooks = action('shelf:fetch', (_shelf, response: Promise<string[]>) => response);
const fetchMoreBooks = action('shelf:fetchMore', (_shelf, response: Promise<string[]>) => response);
const respond = (books: Promise<string[]>) => books;

function start() {
  const books = asyncValue({
    actionKey: 'shelf:books.async',
    lens: createLens<Shelf>().extendWithPath('books'),
  });
  const shelf = { shelfId: '1' };
  const store = new Store<Shelf>({ books: createIdleState([]) });
  store.registerReducer(books.stateUpdates.reducer(shelf));
  store.registerEffect(books.fetchOn(fetchBooks, respond).effect(shelf));
  store.registerEffect(
    books
      .callOn({
        when: fetchMoreBooks,
        call: respond,
        toPayload: (more, current) => [...current, ...more],
        isLoadingMore: true,
        canceledBy: fetchBooks,
      })
      .effect(shelf),
  );
  return { store, fetch: fetchBooks.bind(shelf).create, fetchMore: fetchMoreBooks.bind(shelf).create };
}

const resolveAfter = <T>(value: T, delayMs: number) =>
  new Promise<T>((resolve) => setTimeout(() => resolve(value), delayMs));

test('a late response is not added to a newer list', async () => {
  const { fetch, fetchMore, store } = start();
  store.dispatch(fetch(resolveAfter(['a'], 0)));
  await resolveAfter(undefined, 5);
  store.dispatch(fetchMore(resolveAfter(['b'], 20)));
  expect(store.state.books).toEqual({ status: 'loading-more', payload: ['a'] });
  store.dispatch(fetch(resolveAfter(['c'], 0)));
  await resolveAfter(undefined, 30);
  expect(store.state.books).toEqual({ status: 'success', payload: ['c'] });
  store.dispatch(fetchMore(resolveAfter(['d'], 0)));
  await resolveAfter(undefined, 5);
  expect(store.state.books.payload).toEqual(['c', 'd']);
});
