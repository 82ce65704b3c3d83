import { text as readText } from 'node:stream/consumers';
import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { FormZone } from '@framework/app-builder/forms/FormZone';
import { SubmitFormTrigger } from '@framework/app-builder/forms/formTriggers';
import { SerializableTextInput } from '@framework/app-builder/forms/inputs/SerializableTextInput';
import { reconnect } from '@framework/app-builder/integrations/testing/responses';
import { bind } from '@framework/app-builder/testing/bind';
import { clearContentCache } from '@framework/engagement/service/contentCache';
import { serve } from '@framework/http/testing/serve';
import { multiGet, multiSet } from '@platform/storage/storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import axios, { type InternalAxiosRequestConfig } from 'axios';
import type { ComponentProps } from 'react';
import { EndpointZone } from './EndpointZone';
import { requestEndpoint } from './requestEndpoint';
import { findCachedResponse, prepareCaching } from './responseCache';

type ReceivedRequest = { method?: string; url?: string; type?: string; body: string };

/** The requests that the server has received, and a promise that delays its responses. */
const received: ReceivedRequest[] = [];
let responseDelay = Promise.resolve();
beforeEach(() => {
  received.length = 0;
  responseDelay = Promise.resolve();
});

const server = serve(async (request, response) => {
  const { headers, method, url } = request;
  received.push({ method, url, type: headers['content-type'], body: await readText(request) });
  const count = received.length;
  await responseDelay;
  response.writeHead(url === '/broken' ? 500 : 200, { 'content-type': 'application/json' });
  response.end(url === '/login' && count === 1 ? '<html>' : JSON.stringify({ count }));
});

const Zone = (props: ComponentProps<typeof EndpointZone>) => (
  <EndpointZone {...props}>
    <SerializableText slot="idle" text="idle" />
    <SerializableText slot="loading" text="loading" />
    <SerializableText slot="success" text={bind('answer {{ $(EndpointZone).data.count }}')} />
    <SerializableText slot="failure" text={bind('failed: {{ $(EndpointZone).error }}')} />
  </EndpointZone>
);

/** Waits until the response is visible. */
const findText = (text: string) => screen.findByText(text);

test('a response is cached for five minutes, without any data of its request', async () => {
  const url = `${server.url}/stores`;
  const expiredUrl = 'https://other.test/stores';
  await multiSet([
    [expiredUrl, '{}'],
    [`${expiredUrl}/expiresAt`, String(Date.now() - 1)],
  ]);
  const headers = { Authorization: 'secret' };
  await render(<Zone headers={headers} url={url} />);
  await findText('answer 1');
  const read = async (key: string) => (await multiGet([key]))[0]?.[1];
  await waitFor(async () => expect(await read(url)).toBe('{"data":{"count":1}}'));
  const expiresAt = await read(`${url}/expiresAt`);
  expect(Number(expiresAt)).toBeGreaterThan(Date.now() + 290_000);
  expect([await read(expiredUrl), await read(`${expiredUrl}/expiresAt`)]).toEqual([null, null]);

  await screen.unmount();
  await render(<Zone url={url} />);
  await findText('answer 1');
  await screen.unmount();
  await multiSet([[`${url}/expiresAt`, String(Date.now() - 1)]]);
  await render(<Zone url={url} />);
  await findText('answer 2');
  expect(received).toHaveLength(2);

  // The response must not be available to the next user of the pages.
  await waitFor(async () => expect(await read(url)).toBe('{"data":{"count":2}}'));
  await clearContentCache();
  expect([await read(url), await read(`${url}/expiresAt`)]).toEqual([null, null]);
});

test('does not cache the error page of a gateway', async () => {
  const request = { contentType: 'json', method: 'GET', url: `${server.url}/login` };
  expect(await requestEndpoint(request)).toEqual({ ok: '<html>' });
  expect(await requestEndpoint(request)).toEqual({ ok: { count: 2 } });
});

test('removes the oldest cached responses when the storage limit is reached', async () => {
  const urls = ['first', 'second', 'third'].map((name) => `https://large.test/${name}`);
  for (const [index, url] of urls.entries()) {
    jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + index);
    prepareCaching(url)('a'.repeat(200_000));
  }
  const findCached = () => Promise.all(urls.map(async (url) => Boolean(await findCachedResponse(url))));
  await waitFor(async () => expect(await findCached()).toEqual([false, true, true]));
});

test('a request to an endpoint contains no cookies of the web views', async () => {
  const { adapter } = axios.defaults;
  const send = jest.fn((request: InternalAxiosRequestConfig) => axios.getAdapter(adapter)(request));
  axios.defaults.adapter = send;
  await render(<Zone url={`${server.url}/anybody`} />);
  await findText('answer 1');
  axios.defaults.adapter = adapter;
  expect(send.mock.calls).toEqual([[expect.objectContaining({ withCredentials: false })]]);
});

test.each([
  ['load', 'idle', 0],
  ['update', 'answer 1', 1],
])('a zone with a request on "%s" shows "%s" once it has a URL', async (requestOn, expected, count) => {
  const url = bind(`${server.url}/{{ place }}`);
  const page = (value: object) => (
    <ExpressionDataProvider value={value}>
      <Zone requestOn={requestOn} url={url} />
    </ExpressionDataProvider>
  );
  const { rerender } = await render(page({}));
  expect(screen.getByText('idle')).toBeOnTheScreen();
  await rerender(page({ place: 'stores' }));
  await findText(expected);
  await rerender(page({ place: 'stores' }));
  expect(received).toHaveLength(count);
});

const form = (zone: ComponentProps<typeof EndpointZone>) => (
  <FormZone>
    <SerializableTextInput debounceMilliseconds={60_000} name="word" placeholder="word" />
    <Zone method="post" requestOn="submit" {...zone} />
    <SubmitFormTrigger accessibilityLabel="Send" />
    <SerializableText
      text={bind(
        'form: {{ $(Form).isSubmitting }} {{ $(Form).result }} {{ $(Form).error.status | onError :{{ $(Form).error }} }}',
      )}
    />
  </FormZone>
);
const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('word'), text);
const tapSend = () => fireEvent.press(screen.getByRole('button', { name: 'Send' }));

/** Presses the button a second later than the last time. */
function send() {
  const now = performance.now() + 1000;
  jest.spyOn(performance, 'now').mockReturnValue(now);
  tapSend();
}
afterEach(() => jest.restoreAllMocks());

test('sends the form’s current values with each submission, and keeps the response while the shopper types', async () => {
  const url = `${server.url}/words`;
  await render(form({ body: { word: bind('{{ $(Form).values.word }}') }, url }));
  type('first one');
  let release = () => {};
  responseDelay = new Promise((resolve) => {
    release = resolve;
  });
  send();
  await findText('loading');
  type('second one');
  await act(async () => release());
  await findText('form: false {"count":1} ');
  send();
  await findText('form: false {"count":2} ');
  // A double tap sends the form only once, even if the response arrives between the taps.
  tapSend();
  expect(screen.getByText('form: false {"count":2} ')).toBeOnTheScreen();
  const common = { method: 'POST', type: 'application/x-www-form-urlencoded', url: '/words' };
  expect(received).toEqual([
    { ...common, body: 'word=first%20one' },
    { ...common, body: 'word=second%20one' },
  ]);
  expect((await multiGet([url]))[0]?.[1]).toBeNull();
});

test('retries a failed request once the device is online, unless it may have changed data', async () => {
  const url = `${server.url}/broken`;
  await render(
    <>
      <Zone url={url} />
      <Zone method="POST" url={url} />
    </>,
  );
  await waitFor(() => expect(screen.getAllByText(/^failed/)).toHaveLength(2));
  await reconnect();
  await waitFor(() => expect(screen.getAllByText(/^failed/)).toHaveLength(2));
  expect(received.map(({ method }) => method).sort()).toEqual(['GET', 'GET', 'POST']);
});

test('a form gets the error of a refused or impossible request, without any data of the request', async () => {
  const { rerender } = await render(
    form({ headers: { Authorization: 'secret' }, url: `${server.url}/broken` }),
  );
  send();
  const message = 'Request failed with status code 500';
  const response = { data: { count: 1 }, status: 500 };
  await findText(`failed: ${JSON.stringify({ name: 'AxiosError', message, status: 500, response })}`);
  expect(screen.getByText('form: false  500')).toBeOnTheScreen();
  await rerender(form({ url: bind(`${server.url}/{{ missing }}`) }));
  send();
  await findText('form: false  EndpointZone: no usable url');
  expect(received).toHaveLength(1);
});
