import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { onlineManager } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import { AppState, type AppStateStatus, Text } from 'react-native';
import { Provider } from 'react-redux';
import { QueryProvider } from '@/core/query/QueryProvider';
import { queryClient } from '@/core/query/queryClient';
import { refetchStaleData, ScreenVisibleContext } from '@/core/query/resume';
import { useAppResume } from '@/core/query/useAppResume';
import { store } from '@/state/store';
import { defineQuery, useDefinedQuery } from './defineQuery';

jest.useFakeTimers();

const HOUR_MS = 3_600_000;

const read = jest.fn<Promise<string>, [string]>();

const factQuery = defineQuery((name: string) => ({
  key: ['local', name],
  fetch: () => read(name),
  access: 'everybody',
}));

function Fact({ name }: { name: string }) {
  const { data, isError, isLoading } = useDefinedQuery(factQuery(name));
  return <Text>{data ?? (isError ? `${name}: failed` : isLoading && `${name}: loading`)}</Text>;
}

function ResumeWatcher() {
  useAppResume();
  return null;
}

const wait = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms));
const getTexts = () => screen.getAllByText(/:/).map(({ props }) => props.children);

type Retries = { retry: number | ((failures: number) => boolean); retryDelay?: number };

const tiersQuery = defineQuery((retries: Retries) => ({
  key: ['local', 'tiers'],
  fetch: () => read('tiers'),
  access: 'everybody',
  ...retries,
}));

const Tiers = ({ retries }: { retries: Retries }) => useDefinedQuery(tiersQuery(retries)).data ?? null;

let isBelowCovered = true;

/** Renders two queries on the visible screen, one of which fails, and a third on a covered screen. */
async function open(failure = new Error('no')) {
  isBelowCovered = true;
  read.mockImplementation(async (name) => {
    if (name === 'stores') throw failure;
    return `${name}: old`;
  });
  await render(
    <Provider store={store}>
      <QueryProvider>
        <ResumeWatcher />
        <Fact name="points" />
        <Fact name="stores" />
        <ScreenVisibleContext value={() => !isBelowCovered}>
          <Fact name="below" />
        </ScreenVisibleContext>
      </QueryProvider>
    </Provider>,
  );
  await wait();
  read.mockReset().mockImplementation(async (name) => `${name}: new`);
}

function openApp(): void {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
    for (const state of ['background', 'active'] satisfies AppStateStatus[]) listener(state);
  }
}

function connect(): void {
  for (const isOnline of [false, true]) onlineManager.setOnline(isOnline);
}

beforeEach(() => {
  jest.clearAllTimers();
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  queryClient.clear();
});

test.each([
  ['the app comes to the foreground', openApp],
  ['another screen becomes visible', refetchStaleData],
  ['the connection is back', connect],
])('when %s, stale and failed data on the visible screen is refetched', async (_case, comeBack) => {
  await open();
  comeBack();
  await wait();
  expect(getTexts()).toEqual(['points: old', 'stores: new', 'below: old']);

  await wait(HOUR_MS);
  comeBack();
  await wait();
  expect(getTexts()).toEqual(['points: new', 'stores: new', 'below: old']);
  expect(read).toHaveBeenCalledTimes(3);
});

test('a failed query is only retried automatically if that may help, and stays marked as failed while it is refetched', async () => {
  await open(new TypeError('no'));
  await wait(60_000);
  expect(read).not.toHaveBeenCalled();
  let response = (_text: string) => {};
  read.mockReturnValue(
    new Promise((resolve) => {
      response = resolve;
    }),
  );
  refetchStaleData();
  await wait();
  expect(getTexts()).toContain('stores: failed');
  response('stores: new');
  await wait();
  expect(getTexts()).toContain('stores: new');
});

test.each([
  ['unreachable', new AxiosError('Network Error')],
  ['busy', new GraphQLClientError({ status: 503 })],
  ['broken', new GraphQLClientError({ status: 500 })],
])('a service that was %s is retried with backoff', async (_case, failure) => {
  await open(failure);
  read.mockRejectedValue(failure);
  const counts: number[] = [];
  for (const seconds of [3.9, 1.2, 6.8, 3.2]) {
    await wait(seconds * 1000);
    counts.push(read.mock.calls.length);
  }
  expect(counts).toEqual([0, 1, 1, 2]);
  read.mockResolvedValue('stores: new');
  await wait(20_000);
  expect(getTexts()).toEqual(['points: old', 'stores: new', 'below: old']);
});

test('a resume does not refetch from a busy service', async () => {
  const busy = new GraphQLClientError({ status: 503 });
  await open(busy);
  read.mockRejectedValue(busy);
  for (let second = 0; second < 11; second += 1) {
    refetchStaleData();
    await wait(1000);
  }
  expect(read).toHaveBeenCalledTimes(1);
});

test('a failed query on a covered screen is retried when the screen is visible again', async () => {
  await open();
  read.mockRejectedValue(new GraphQLClientError({ status: 503 }));
  await act(() => queryClient.refetchQueries({ queryKey: ['local', 'below'] }));
  await wait(60_000);
  expect(read.mock.calls.filter(([name]) => name === 'below')).toHaveLength(1);
  await act(() => queryClient.refetchQueries({ queryKey: ['local', 'below'] }));
  read.mockImplementation(async (name) => `${name}: new`);
  isBelowCovered = false;
  refetchStaleData();
  await wait(100);
  expect(getTexts()).toContain('below: old');
  await wait(10_000);
  expect(getTexts()).toContain('below: new');
});

test.each([
  ['whose `retry` is a number', { retry: 3 }],
  ['whose `retry` is a function', { retry: (failures: number) => failures < 1, retryDelay: 1000 }],
])('a query %s retries a busy service only with backoff', async (_case, retries) => {
  read.mockReset().mockRejectedValue(new GraphQLClientError({ status: 503 }));
  await render(
    <Provider store={store}>
      <QueryProvider>
        <Tiers retries={retries} />
      </QueryProvider>
    </Provider>,
  );
  await wait(3900);
  expect(read).toHaveBeenCalledTimes(1);
  await wait(1200);
  expect(read).toHaveBeenCalledTimes(2);
});
