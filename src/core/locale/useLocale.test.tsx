import { render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { connectStore } from '@/core/store/connectedStore';
import { type FlagAction, initialFlags } from '@/core/store/flags';
import { useLocale } from './useLocale';

const reduce = (state = { flags: initialFlags }, { changes }: FlagAction) => ({
  flags: { ...state.flags, ...changes },
});

const Region = () => <Text>{useLocale()?.region ?? 'unknown'}</Text>;

test('the locale is fetched when the first screen needs it', async () => {
  const store = createStore(reduce);
  const onChange = jest.fn();
  store.subscribe(onChange);
  connectStore(store);
  await render(
    <Provider store={store}>
      <Region />
      <Region />
    </Provider>,
  );
  await waitFor(() => expect(screen.queryAllByText('US').length).toBe(2));
  expect(onChange).toHaveBeenCalledTimes(1);
});
