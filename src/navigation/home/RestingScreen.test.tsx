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
import { PageContent } from '@/components/ui/PageContent/PageContent';
import { queryClient } from '@/core/query/queryClient';
import { startNewSession } from '@/core/session/session';
import { RestingScreen } from './RestingScreen';

jest.useFakeTimers();

const Stack = createNativeStackNavigator<ParamListBase>();
const navigation = createNavigationContainerRef<ParamListBase>();

type Shop = { pieces: number };

let renders = 0;

function Bag() {
  const pieces = useSelector(({ pieces }: Shop) => pieces);
  useEffect(() => {
    renders += 1;
  });
  return (
    <>
      <Text>{`${pieces} piece`}</Text>
      <PageContent>
        <Text>Suggestions</Text>
      </PageContent>
    </>
  );
}

/** Opens this many bags over each other, and returns the function that adds a piece. */
async function openBags(count: number) {
  const store = legacy_createStore(({ pieces }: Shop = { pieces: -1 }) => ({ pieces: pieces + 1 }));
  await render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenLayout={({ children }) => <RestingScreen>{children}</RestingScreen>}>
            <Stack.Screen component={Bag} name="Bag" />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
  const settle = () => act(() => jest.advanceTimersByTimeAsync(3100));
  for (let opened = 1; opened < count; opened += 1) {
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

test('all bags switch to another customer, and none keeps requesting the previous one', async () => {
  const add = await openBags(5);
  renders = 0;
  startNewSession();
  await add();
  expect(renders).toBe(5);
});

test('a bag below others has the changes, and its content, when the shopper comes back to it', async () => {
  const add = await openBags(6);
  expect(screen.getAllByText('Suggestions', { includeHiddenElements: true }).length).toBe(3);
  await add();
  for (let left = 5; left > 0; left -= 1) {
    await goBack();
    expect(screen.getByText('1 piece')).toBeVisible();
    expect(screen.getByText('Suggestions')).toBeVisible();
  }
});
