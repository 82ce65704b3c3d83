import { createAsyncAdaptor } from './asyncAdaptor';
import { createActionCreator, matches } from './store/actions';
import { Store } from './store/Store';

const fetch = createActionCreator({ actionKey: 'list:fetch', callback: (...ids: string[]) => ids });

test('without a lens, the value is the whole state', async () => {
  const adaptor = createAsyncAdaptor<string[]>({ actionKey: 'list.async' });
  const store = new Store(adaptor.createState([]));
  store.registerReducer(adaptor.combinedReducer);
  store.registerEffect(adaptor.createEffect({ when: matches(fetch), do: (...ids: string[]) => ids }));
  store.dispatch(fetch.create('a'));
  await new Promise((resolve) => setTimeout(resolve));
  expect(store.state.status).toBe('success');
  expect(adaptor.selectors.selectPayload(store.state)).toEqual(['a']);
});
