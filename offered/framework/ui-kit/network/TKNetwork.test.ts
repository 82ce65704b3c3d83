import assert from 'node:assert';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout } from 'node:timers/promises';
import { getFailure } from '@framework/http/testing/getFailure';
import { serve } from '@framework/http/testing/serve';
import { CORS_REQUIRED, HttpContext, TKNetwork } from '.';
import { APP_INTERCEPTOR, type AppInterceptor, type OutgoingRequest } from './appInterceptors';

/** Responds with the data of the request. */
const echo = (request: IncomingMessage, response: ServerResponse) => {
  const { coat, step } = request.headers;
  response.end(JSON.stringify({ coat, step, method: request.method, url: request.url }));
};
const responses: Record<string, (request: IncomingMessage, response: ServerResponse) => unknown> = {
  '/late': (request, response) => setTimeout(100).then(() => echo(request, response)),
  '/lost': (request) => request.socket.destroy(),
  '/refused': (_request, response) => response.writeHead(403).end('{"reason":"closed"}'),
  '/missing': () => undefined,
};

const server = serve((request, response) => (responses[request.url ?? ''] ?? echo)(request, response));

afterEach(() => {
  APP_INTERCEPTOR.values = [];
});

test('a request carries its context, and the response comes back unchanged', async () => {
  const context = new HttpContext().set(CORS_REQUIRED, false).set('zone', 1);
  const network = new TKNetwork({ baseURL: server.url, context });
  const plain = await network.get('/coats');
  expect(plain).toMatchObject({ status: 200, data: { method: 'GET', url: '/coats' } });
  expect(Reflect.get(plain.config, 'context')).toBe(context);

  const options = { context: new HttpContext().set(CORS_REQUIRED, true) };
  const { config, data } = await network.post('/coats', { size: 'M' }, options);
  expect(data).toMatchObject({ method: 'POST' });
  const merged = Reflect.get(config, 'context');
  expect([merged.get(CORS_REQUIRED), merged.get('zone')]).toEqual([true, 1]);
  expect(context.get(CORS_REQUIRED)).toBe(false);
  expect(options.context.get('zone')).toBeUndefined();
});

test('app interceptors see requests in their order, and responses in the reverse order', async () => {
  const events: string[] = [];
  const network = new TKNetwork({ baseURL: server.url });
  TKNetwork.addAppInterceptor(async (request, next) => {
    events.push(`P ${TKNetwork.getUriFromConfig(request)}`);
    const response = await next(request);
    events.push(`P ${response.data}`);
    return { ...response, data: `${response.data}!` };
  });
  TKNetwork.addAppInterceptor(async (request, next) => {
    events.push(`Q ${request.url}`);
    request.headers.set('Coat', request.url);
    // The interceptor passes on a copy of the request.
    const response = await next({ ...request });
    return { ...response, data: `${response.data.coat} came` };
  });
  const [slow, quick] = await Promise.all([
    network.get('/late'),
    network.request({ params: { size: 'M & L' }, url: '/quick' }),
  ]);
  expect([slow.data, quick.data]).toEqual(['/late came!', '/quick came!']);
  expect(events).toEqual([
    `P ${server.url}/late`,
    'Q /late',
    `P ${server.url}/quick?size=M+%26+L`,
    'Q /quick',
    'P /quick came',
    'P /late came',
  ]);
});

test.each([
  ['refused', { response: { status: 403, data: { reason: 'closed' } } }],
  ['lost', { code: 'ECONNRESET' }],
  ['missing', { code: 'ECONNABORTED' }],
])('when the response is %s, the caller and the interceptors get the failure', async (path, failure) => {
  const reported = jest.fn();
  TKNetwork.addAppInterceptor((request, next) =>
    next(request).catch((error) => {
      reported(error);
      throw new Error('Thrown by the interceptor');
    }),
  );
  const error = await getFailure(new TKNetwork({ baseURL: server.url, timeout: 200 }).get(`/${path}`));
  expect(error).toMatchObject(failure);
  expect(reported.mock.calls).toEqual([[error]]);
});

test.each<[string, AppInterceptor, string]>([
  ['throws', () => assert.fail('Broken'), 'Broken'],
  [
    'returns a response without calling `next`',
    async (config) => ({ config, data: {}, headers: {}, status: 200, statusText: '' }),
    'An app interceptor did not call "next".',
  ],
])('an interceptor that %s fails the call', async (_name, interceptor, message) => {
  TKNetwork.addAppInterceptor(interceptor);
  await expect(new TKNetwork({ baseURL: server.url }).get('/coats')).rejects.toThrow(message);
});

test('a new response interceptor replaces the previous one, and a new request interceptor is added', async () => {
  const addStep = (name: string) => ({
    requestIntercept: (request: OutgoingRequest) => {
      request.headers.set('Step', [request.headers.get('Step'), name].filter(Boolean).join());
      return request;
    },
    responseError: () => Promise.reject(new Error(name)),
  });
  const network = new TKNetwork({ baseURL: server.url, ...addStep('first') });
  network.setInterceptor(addStep('second'));
  expect((await network.get('/coats')).data).toMatchObject({ step: 'second,first' });
  await expect(network.get('/refused')).rejects.toThrow('second');
  network.removeInterceptor();
  network.removeInterceptor();
  await expect(network.get('/refused')).rejects.toThrow('status code 403');
});
