import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { legacy_createStore } from 'redux';
import { PageContent } from '@/components/ui/PageContent';
import { queryClient } from '@/core/query/queryClient';
import { startNewSession } from '@/core/session/session';
import { PausableScreen } from './PausableScreen';

jest.useFakeTimers();

const Stack = createNativeStackNavigator<ParamListBase>();
const navigation = createNavigationContainerRef<ParamListBase>();

type Shop = { itemCount: number };

let renders = 0;

function Bag() {
  const itemCount = useSelector(({ itemCount }: Shop) => itemCount);
  useEffect(() => {
    renders += 1;
  });
  return (
    <>
      <Text>{`${itemCount} items`}</Text>
      <PageContent>
        <Text>Suggestions</Text>
      </PageContent>
    </>
  );
}

/** Opens this many bags over each other, and returns the function that adds an item. */
async function openBags(count: number) {
  const store = legacy_createStore(({ itemCount }: Shop = { itemCount: -1 }) => ({
    itemCount: itemCount + 1,
  }));
  await render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenLayout={({ children }) => <PausableScreen>{children}</PausableScreen>}>
            <Stack.Screen component={Bag} name="Bag" />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
  const settle = () => act(() => jest.advanceTimersByTimeAsync(3100));
  for (let index = 1; index < count; index += 1) {
    await act(async () => navigation.dispatch(StackActions.push('Bag')));
    await settle();
  }
  return () => act(async () => void store.dispatch({ type: 'ADD' }));
}

const goBack = () => act(async () => navigation.goBack());

test.each([4, 12])('with %i bags over each other, a change renders the upper two', async (count) => {
  const add = await openBags(count);
  renders = 0;
  await add();
  expect(renders).toBe(2);
});

test('all bags render again after a sign-in or sign-out', async () => {
  const add = await openBags(5);
  renders = 0;
  startNewSession();
  await add();
  expect(renders).toBe(5);
});

test('a covered bag has the latest data and its content when it is visible again', async () => {
  const add = await openBags(6);
  expect(screen.getAllByText('Suggestions', { includeHiddenElements: true }).length).toBe(3);
  await add();
  for (let remaining = 5; remaining > 0; remaining -= 1) {
    await goBack();
    expect(screen.getByText('1 items')).toBeVisible();
    expect(screen.getByText('Suggestions')).toBeVisible();
  }
});
