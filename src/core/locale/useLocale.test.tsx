import { render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { getFlagActionType, initialFlags, type StoreFlags } from '@/core/store/flags';
import { keyValueReducer, mapReducersArray } from '@/core/store/reducers';
import { injectStoreToGetLocale } from './getLocale';
import { useLocale } from './useLocale';

const flags = mapReducersArray<StoreFlags>([keyValueReducer(getFlagActionType('locale'))], initialFlags);

const Region = () => <Text>{useLocale()?.region ?? 'unknown'}</Text>;

test('the locale is fetched when the first screen needs it', async () => {
  const store = createStore(combineReducers({ flags }));
  const onChange = jest.fn();
  store.subscribe(onChange);
  injectStoreToGetLocale(store);
  await render(
    <Provider store={store}>
      <Region />
      <Region />
    </Provider>,
  );
  await waitFor(() => expect(screen.queryAllByText('US').length).toBe(2));
  expect(onChange).toHaveBeenCalledTimes(1);
});
