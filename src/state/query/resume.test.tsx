import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { onlineManager } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import type { PropsWithChildren } from 'react';
import { AppState, type AppStateStatus, Text } from 'react-native';
import { Provider } from 'react-redux';
import { QueryProvider } from '@/core/query/QueryProvider';
import { queryClient } from '@/core/query/queryClient';
import { OnShowContext, OpenedAtContext, triggerResume } from '@/core/query/resume';
import { useAppResume } from '@/core/query/useAppResume';
import { useQueryRetries } from '@/core/query/useQueryRetries';
import { store } from '@/state/store';
import { defineQuery, useDefinedQuery } from './defineQuery';
import { refetchVisibleQueries } from './invalidateQueries';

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

function Watch() {
  useAppResume();
  useQueryRetries();
  return null;
}

const StoreProvider = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

const wait = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms));
const getTexts = () => screen.getAllByText(/:/).map(({ props }) => props.children);

type PageProps = { openedAt: number; parts: string[] };

/** A page whose parts all show the same value. */
const Page = ({ openedAt, parts }: PageProps) => (
  <QueryProvider>
    <OpenedAtContext value={openedAt}>
      {parts.map((part) => (
        <Fact key={part} name="stores" />
      ))}
    </OpenedAtContext>
  </QueryProvider>
);

type Retries = { retry: number | ((failures: number) => boolean); retryDelay?: number };

const tiersQuery = defineQuery((retries: Retries) => ({
  key: ['local', 'tiers'],
  fetch: () => read('tiers'),
  access: 'everybody',
  ...retries,
}));

const Tiers = ({ retries }: { retries: Retries }) => useDefinedQuery(tiersQuery(retries)).data ?? null;

/** Two visible values, one of which can't be read, and one on a screen below. */
async function open(failure = new Error('no')) {
  read.mockImplementation(async (name) => {
    if (name === 'stores') throw failure;
    return `${name}: old`;
  });
  await render(
    <Provider store={store}>
      <QueryProvider>
        <Watch />
        <Fact name="points" />
        <Fact name="stores" />
        <OnShowContext value={() => false}>
          <Fact name="below" />
        </OnShowContext>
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
  ['the app comes to the front', openApp],
  ['another screen comes on show', triggerResume],
  ['the connection is back', connect],
])('when %s, stale and failed data on the visible screen is refetched', async (_reason, comeBack) => {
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

test('a failed value stays marked as failed until there is an answer', async () => {
  await open();
  let answer = (_text: string) => {};
  read.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  triggerResume();
  await wait();
  expect(getTexts()).toContain('stores: failed');
  answer('stores: new');
  await wait();
  expect(getTexts()).toContain('stores: new');
});

test('a phone that does not report its connection retries queries without an answer, with backoff', async () => {
  await open(new AxiosError('Network Error'));
  read.mockRejectedValue(new AxiosError('Network Error'));
  await wait(5000);
  expect(read).toHaveBeenCalledTimes(1);
  await wait(9000);
  expect(read).toHaveBeenCalledTimes(1);
  read.mockResolvedValue('stores: new');
  await wait(1000);
  expect(getTexts()).toEqual(['points: old', 'stores: new', 'below: old']);
});

test('a busy service is retried with backoff, and not at each resume', async () => {
  const busy = new GraphQLClientError({ status: 503 });
  await open(busy);
  read.mockRejectedValue(busy);
  for (let second = 0; second < 14; second += 1) {
    triggerResume();
    await wait(1000);
  }
  expect(read).toHaveBeenCalledTimes(1);
  read.mockResolvedValue('stores: new');
  await wait(1500);
  expect(getTexts()).toEqual(['points: old', 'stores: new', 'below: old']);
});

test('a query is retried soon after a network error, though its service has told another one to wait half an hour', async () => {
  const busy = new GraphQLClientError({ headers: { 'retry-after': '1800' }, status: 503 });
  await open(busy);
  const askPoints = () => act(() => queryClient.refetchQueries({ queryKey: ['local', 'points'] }));
  read.mockRejectedValueOnce(new AxiosError('Network Error'));
  await askPoints();
  await wait(6000);
  expect(getTexts()).toEqual(['points: new', 'stores: failed', 'below: old']);
  expect(read).toHaveBeenCalledTimes(2);
  await wait(HOUR_MS / 2);
  expect(getTexts()).toContain('stores: new');
});

test('a failed value is asked for again by a page that is opened, and not by each of its parts', async () => {
  await open();
  read.mockImplementation(async () => {
    throw new Error('no');
  });
  await wait(1000);
  const openedAt = Date.now();
  const { rerender } = await render(<Page openedAt={openedAt} parts={['top']} />, { wrapper: StoreProvider });
  await wait();
  await rerender(<Page openedAt={openedAt} parts={['top', 'foot']} />);
  await wait();
  expect(read).toHaveBeenCalledTimes(1);
  await wait(20_000);
  await rerender(<Page openedAt={openedAt} parts={['top', 'foot', 'end']} />);
  await wait();
  expect(read).toHaveBeenCalledTimes(2);
});

test.each([
  ['with a number of attempts', { retry: 3 }],
  ['that decides about its attempts', { retry: (failures: number) => failures < 1, retryDelay: 1000 }],
])('a query %s retries a busy service with backoff alone', async (_which, retries) => {
  read.mockReset().mockRejectedValue(new GraphQLClientError({ status: 503 }));
  await render(
    <Provider store={store}>
      <QueryProvider>
        <Watch />
        <Tiers retries={retries} />
      </QueryProvider>
    </Provider>,
  );
  const counts: number[] = [];
  for (const ms of [900, 200, 3700, 1400, 8600, 2000]) {
    await wait(ms);
    counts.push(read.mock.calls.length);
  }
  expect(counts).toEqual([1, 1, 1, 2, 2, 3]);
});

test('a change that the shopper has not made is fetched for the visible screen only', async () => {
  await open();
  await act(() => refetchVisibleQueries(['local']));
  await wait();
  expect(getTexts()).toEqual(['points: new', 'stores: new', 'below: old']);
});

test('after a long time without an answer, one that arrives brings the others soon', async () => {
  await open(new AxiosError('Network Error'));
  read.mockRejectedValue(new AxiosError('Network Error'));
  await wait(10 * 60_000);
  read.mockReset().mockImplementation(async (name) => `${name}: new`);
  await act(() => queryClient.refetchQueries({ queryKey: ['local', 'points'] }));
  await wait(6000);
  expect(getTexts()).toEqual(['points: new', 'stores: new', 'below: old']);
});

test('a service that stays down is retried with backoff, though others answer all the time', async () => {
  await open(new AxiosError('Network Error'));
  read.mockReset().mockImplementation(async (name) => {
    if (name === 'stores') throw new AxiosError('Network Error');
    return `${name}: new`;
  });
  const countAttempts = async (minutes: number) => {
    read.mockClear();
    for (let time = 0; time < minutes * 60; time += 3) {
      await act(() => queryClient.refetchQueries({ queryKey: ['local', 'points'] }));
      await wait(3000);
    }
    return read.mock.calls.filter(([name]) => name === 'stores').length;
  };
  expect(await countAttempts(5)).toBeLessThan(10);
  expect(await countAttempts(10)).toBeLessThan(7);
});
