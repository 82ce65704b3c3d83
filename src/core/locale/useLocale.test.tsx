import { render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import type { Action } from '@/core/store/actionTypes';
import { initialFlags } from '@/core/store/flags';
import { injectStoreToGetLocale } from './getLocale';
import { useLocale } from './useLocale';

const flags = (state = initialFlags, { key, value }: Action) => (key ? { ...state, [key]: value } : state);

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
