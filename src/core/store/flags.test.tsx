import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { connectStore } from './connectedStore';
import { type FlagAction, initialFlags, setStoreFlag, useStoreFlag } from './flags';
import { getStoreHandle } from './zoneInfo';

const reduce = (state = { flags: initialFlags }, { changes }: FlagAction) => ({
  flags: { ...state.flags, ...changes },
});

const Zone = () => <Text>{getStoreHandle(useStoreFlag('lastZoneInfo')) ?? 'nowhere'}</Text>;

test('a component updates when its flag changes', async () => {
  const store = createStore(reduce);
  connectStore(store);
  const screen = await render(
    <Provider store={store}>
      <Zone />
    </Provider>,
  );
  expect(screen.getByText('nowhere')).toBeTruthy();

  const zone = { ID: 'z1', customData: { store: 'soho' } };
  await act(async () => setStoreFlag('lastZoneInfo', zone));
  expect(screen.getByText('soho')).toBeTruthy();
  expect(recordedCalls.at(-1)?.args).toEqual([
    { message: 'Set: lastZoneInfo', category: 'info', type: 'info', data: { result: zone } },
  ]);
});
