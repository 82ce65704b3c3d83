import { createServer, type IncomingMessage, request, type ServerResponse } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { SESSION_HEADER } from '@services/core/testSessions';

/*
 * A proxy between the app and the services. It can spoil any response, also after the services have made the change.
 */

export const services = ['shop', 'loyalty', 'account', 'identity', 'feed', 'pages'] as const;
export type ServiceName = (typeof services)[number];

/** The ways in which a response can be spoiled. */
export const troubleKinds = {
  late: 'is late, as the request was',
  slow: 'is late',
  hanging: 'hangs for half a minute',
  broken: 'is a status 500',
  unauthorized: 'is a status 401',
  busy: 'is a status 429',
  unreachable: 'is a status 502',
  overloaded: 'is a status 503',
  throttled: 'says "Throttled"',
  cut: 'never comes: nothing was carried out',
  lost: 'never comes, though all was carried out',
  appliedAfterDisconnect: 'never comes, and all is carried out after the connection has broken',
  repeated: 'is that to a request that the browser has sent twice by itself',
  internalError: 'says "Internal error" of a product, though all was carried out',
  rubbish: 'is a page that quotes the request',
} as const;

export type Trouble = {
  service: ServiceName;
  kind: keyof typeof troubleKinds;
  /** `after` requests succeed first, and then `times` requests are spoiled. */
  after: number;
  times: number;
  /** The seconds in the Retry-After header of a busy service. */
  retryAfter?: number;
};

const LATE_MS = 60;
/** Half a minute by the app's accelerated clock. */
const HANGING_MS = 600;
/** Longer than the app waits, by its accelerated clock, before it retries a throttled request. */
const THROTTLED_MS = 150;
/** An error about one product, which makes the response lose all data above it. */
const INTERNAL_ERROR = JSON.stringify({
  data: { cart: null, nodes: [null] },
  errors: [{ message: 'Internal error', path: ['nodes', 0, 'product'] }],
});
const statuses: Partial<Record<Trouble['kind'], number>> = {
  broken: 500,
  unauthorized: 401,
  busy: 429,
  unreachable: 502,
  overloaded: 503,
};

function findService({ headers: { host = '' }, url = '' }: IncomingMessage): ServiceName | undefined {
  if (host.startsWith('vosk.')) return 'loyalty';
  if (host.startsWith('engagement.')) return 'feed';
  if (host.startsWith('app-builder.')) return 'pages';
  if (!/^(shop|drawing)-/.test(host)) return undefined;
  if (url.startsWith('/account/')) return 'account';
  return /^\/(authentication|\.well-known)\//.test(url) ? 'identity' : 'shop';
}

export type Network = Awaited<ReturnType<typeof openNetwork>>;

/** Opens a port and passes requests on to the services. */
export async function openNetwork(servicesPort: string) {
  let session = '';
  let trouble: Trouble | undefined;
  const pending = new Set<Promise<unknown>>();
  let hangingCount = 0;
  let hasThrottled = false;
  let sent: string[] = [];

  function consumeTrouble(incoming: IncomingMessage): Trouble | undefined {
    if (!trouble || findService(incoming) !== trouble.service) return undefined;
    trouble.after -= 1;
    if (trouble.after >= 0 || trouble.times === 0) return undefined;
    trouble.times -= 1;
    return trouble;
  }

  async function forward({ headers, method, url }: IncomingMessage, body: Buffer) {
    const response = await new Promise<IncomingMessage>((resolve, reject) => {
      const sent = { ...headers, [SESSION_HEADER]: session };
      request({ port: servicesPort, method, path: url, headers: sent }, resolve)
        .on('error', reject)
        .end(body);
    });
    return { status: response.statusCode ?? 500, headers: response.headers, body: await buffer(response) };
  }

  async function handle(incoming: IncomingMessage, response: ServerResponse): Promise<unknown> {
    const body = await buffer(incoming);
    sent.push(`${incoming.url} ${JSON.stringify(incoming.headers)} ${body}`);
    const { kind, retryAfter } = consumeTrouble(incoming) ?? {};
    const status = kind && statuses[kind];
    if (retryAfter) response.setHeader('retry-after', retryAfter);
    if (status) return response.writeHead(status).end('{}');
    if (kind === 'cut') return incoming.socket.destroy();
    if (kind === 'throttled') {
      hasThrottled = true;
      return response.end('{"errors":[{"message":"Throttled"}]}');
    }
    if (kind === 'rubbish') {
      return response.end(`<html>${incoming.url} ${JSON.stringify(incoming.headers)} ${body}</html>`);
    }
    if (kind === 'appliedAfterDisconnect') incoming.socket.destroy();
    if (kind === 'late' || kind === 'appliedAfterDisconnect') await wait(LATE_MS);
    if (kind === 'repeated') await forward(incoming, body);
    const serviceResponse = await forward(incoming, body);
    if (kind === 'slow') await wait(LATE_MS);
    if (kind === 'hanging') {
      hangingCount += 1;
      await wait(HANGING_MS);
      hangingCount -= 1;
    }
    if (kind === 'lost') return incoming.socket.destroy();
    if (kind === 'internalError') return response.end(INTERNAL_ERROR);
    return response
      .writeHead(serviceResponse.status, { ...serviceResponse.headers, connection: 'close' })
      .end(serviceResponse.body);
  }

  const server = createServer((incoming, response) => {
    // An open connection would keep a closed app in memory.
    response.setHeader('connection', 'close');
    const handling = handle(incoming, response).catch(() => incoming.socket.destroy());
    pending.add(handling);
    handling.finally(() => pending.delete(handling));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const address = server.address();
  if (typeof address !== 'object' || !address) throw new Error('The network has no port.');
  return {
    port: address.port,
    /** Uses this session of the services from now on. */
    enter(id: string): void {
      session = id;
      trouble = undefined;
      sent = [];
    },
    /** Returns the requests since the last call. */
    consumeSentRequests: () => sent.splice(0),
    setTrouble(next?: Trouble): void {
      trouble = next && { ...next };
    },
    /** Waits for all pending requests, and those that follow from them. */
    async settle(): Promise<void> {
      for (let idleRounds = 0; idleRounds < 3; idleRounds = pending.size ? 0 : idleRounds + 1) {
        await Promise.all(pending);
        await wait(hasThrottled ? THROTTLED_MS : 8);
      }
      hasThrottled = false;
    },
    /** Whether a response is about to arrive. */
    isBusy: () => pending.size > hangingCount,
    /** Returns whether presses must succeed, even while a single response hangs. */
    isHealthy: () => !trouble || trouble.kind === 'hanging',
    close: () => server.close(),
  };
}
