import '@/navigation/testing/browserWindow';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import { ActivityIndicator, Text } from 'react-native';
import { Provider } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { showToast, useLastToast } from '@/components/ui/showToast/showToast';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { logSentryError } from '@/core/logging/crashReports';
import { QueryProvider } from '@/core/query/QueryProvider';
import { queryClient } from '@/core/query/queryClient';
import { startNewSession } from '@/core/session/session';
import { navigationRef } from '@/navigation/navigationRef';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import { store } from '@/state/store';
import { QueryContent } from './QueryContent';
import { useAction } from './useAction';

/* Tests `QueryContent` and `useAction` in a small screen that uses them as every screen does. */

jest.useFakeTimers();

const fetchFruit = jest.fn<Promise<string[]>, []>();
const save = jest.fn<Promise<string>, []>();
const onSaved = jest.fn();

const fruitQuery = defineQuery<[], string[]>(() => ({
  key: ['local', 'fruit'],
  fetch: () => fetchFruit(),
  access: 'everybody',
  retry: 3,
}));

function Fruit() {
  const { pop } = useNavigator();
  const saveWithCallback = useAction({ reportData: { fruit: 'apple' }, name: 'save-fruit' }, save, onSaved);
  const saveAndClose = useAction('save-and-close', save, pop);
  return (
    <QueryContent query={useDefinedQuery(fruitQuery())}>
      {(names) => (
        <>
          <Text>{names.join(' ')}</Text>
          <CTAButton {...saveWithCallback} text="Save" />
          <CTAButton {...saveAndClose} text="Save and close" />
        </>
      )}
    </QueryContent>
  );
}

const Stack = createNativeStackNavigator<ParamListBase>();
const Blank = () => null;
const Message = () => <Text>{useLastToast()?.text2}</Text>;

const wait = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms));
const getRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

async function open() {
  await render(
    <Provider store={store}>
      <QueryProvider>
        <Message />
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen component={Blank} name="Home" />
            <Stack.Screen component={Fruit} name="Fruit" />
            <Stack.Screen component={Blank} name="Details" />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryProvider>
    </Provider>,
  );
  await act(async () => navigationRef.navigate('Fruit'));
  await wait();
}

async function press(name: string, times = 1) {
  const button = screen.getByRole('button', { name });
  await act(async () => {
    for (let count = 0; count < times; count += 1) fireEvent.press(button);
  });
  await wait();
}

/** Creates a promise that the test settles. */
function defer<T>() {
  let settle: Parameters<ConstructorParameters<typeof Promise<T>>[0]> | undefined;
  const promise = new Promise<T>((...callbacks) => {
    settle = callbacks;
  });
  return {
    promise,
    resolve: (value: T) => settle?.[0](value),
    reject: (error = new Error('no')) => settle?.[1](error),
  };
}

/** Makes `save` wait until the test settles it. */
function deferSave() {
  const { promise, reject, resolve } = defer<string>();
  save.mockReturnValue(promise);
  const settle = async (settlePromise: () => void) => {
    settlePromise();
    await wait();
  };
  return {
    succeed: () => settle(() => resolve('saved')),
    fail: (error?: Error) => settle(() => reject(error)),
  };
}

const FAILURE = 'An error has occurred. Please try again later.';

beforeEach(() => {
  for (const mock of [fetchFruit, save, onSaved]) mock.mockReset();
  jest.spyOn(console, 'error').mockImplementation();
  queryClient.clear();
  showToast({ text2: '' });
  fetchFruit.mockResolvedValue(['apple', 'pear']);
});

test('a loading list shows a spinner, and a failed one can be retried', async () => {
  const { promise, reject } = defer<string[]>();
  fetchFruit.mockReturnValueOnce(promise).mockRejectedValueOnce(new Error('no'));
  await open();
  screen.UNSAFE_getByType(ActivityIndicator);
  reject();
  await wait();
  await press('Retry');
  expect(screen.getByText('apple pear')).toBeVisible();
  expect(fetchFruit).toHaveBeenCalledTimes(3);
});

test('a slow second attempt shows "Retry", and its list still appears', async () => {
  const { promise, resolve } = defer<string[]>();
  fetchFruit.mockRejectedValueOnce(new Error('no')).mockReturnValueOnce(promise);
  await open();
  screen.UNSAFE_getByType(ActivityIndicator);
  await wait(1000);
  screen.getByRole('button', { name: 'Retry' });
  resolve(['fig']);
  await wait();
  expect(screen.getByText('fig')).toBeVisible();
});

test('a double tap runs the action once, shows the button as loading, and then calls back', async () => {
  await open();
  const { succeed } = deferSave();
  await press('Save', 2);
  expect(screen.getByRole('button', { name: 'Save' })).toBeBusy();
  await succeed();
  expect(save).toHaveBeenCalledTimes(1);
  expect(onSaved.mock.calls).toEqual([['saved']]);
  expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled();
});

test.each([
  ['an unexpected error', new Error('no'), FAILURE],
  ['a refusal with a message', new ExplainedError('Too long.'), 'Too long.'],
  ['a network error', new AxiosError('Network Error'), /^There is no answer/],
])('%s is shown, and the press can be repeated', async (_case, error, text) => {
  await open();
  const { fail } = deferSave();
  await press('Save');
  await fail(error);
  expect(screen.getByText(text)).toBeVisible();
  expect(onSaved).not.toHaveBeenCalled();
  deferSave();
  await press('Save');
  expect(save).toHaveBeenCalledTimes(2);
});

test('an action doesn’t call back after the shopper has left the screen', async () => {
  await open();
  const { succeed } = deferSave();
  await press('Save');
  await act(async () => navigationRef.navigate('Details'));
  await succeed();
  expect(onSaved).not.toHaveBeenCalled();
  expect(getRoutes()).toEqual(['Home', 'Fruit', 'Details']);
});

test('`pop` closes its screen, even below another one', async () => {
  await open();
  const { succeed } = deferSave();
  await press('Save and close');
  await act(async () => navigationRef.navigate('Details'));
  await succeed();
  expect(getRoutes()).toEqual(['Home', 'Details']);
});

test('a failure is not shown after signing out', async () => {
  await open();
  const { fail } = deferSave();
  await press('Save');
  await act(async () => startNewSession());
  await fail();
  expect(screen.queryByText(FAILURE)).toBeNull();
  expect(onSaved).not.toHaveBeenCalled();
});

test("a failure is reported with the action's data, but a refusal is not", async () => {
  await open();
  recordedCalls.length = 0;
  const readReports = () =>
    recordedCalls.filter(({ call }) => call === 'captureError').map(({ args }) => args[0]);
  const refused = deferSave();
  await press('Save');
  await refused.fail(new ExplainedError('Not today.'));
  expect(readReports()).toEqual([]);
  const failed = deferSave();
  await press('Save');
  const error = new Error('Internal error.');
  logSentryError(error, 'vosk');
  await failed.fail(error);
  expect(readReports()).toMatchObject([
    { tags: { name: 'vosk' } },
    { tags: { name: 'save-fruit' }, contexts: { data: { fruit: 'apple' } } },
  ]);
});
