import { createServer, type IncomingMessage, type Server, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { type Service, type ServiceRequest, sendJson, sendNothing } from './service';
import { awaitValue, getSession, type Order, record, sessionIdOf, takeOrder } from './steering';

/**
 * While the pages of the tests are slowed down, each response takes up to a second longer, too, unless a test delays
 * it.
 */
const LATEST_MS = process.env.CORLA_SLOWED ? 1000 : 0;

/** Lets every web page read the responses, because the app in development is served from another port. */
function allowEveryPage(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader('access-control-allow-origin', request.headers.origin ?? '*');
  response.setHeader('access-control-allow-credentials', 'true');
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
  response.setHeader(
    'access-control-allow-headers',
    request.headers['access-control-request-headers'] ?? '*',
  );
  response.setHeader('access-control-expose-headers', 'date, retry-after');
  response.setHeader('access-control-max-age', '600');
}

/** Sends a response later than it is finished. */
function holdBack(response: ServerResponse, ms: number): void {
  const end = response.end.bind(response);
  response.end = (...answer: unknown[]) => {
    setTimeout(() => Reflect.apply(end, response, answer), ms);
    return response;
  };
}

/** Lets a service answer as a test has ordered. */
async function obey(
  order: Order,
  service: Service,
  asked: ServiceRequest,
  response: ServerResponse,
): Promise<void> {
  const { body, headers, raw, url } = asked;
  if (order.hang) return void getSession(sessionIdOf(headers)).hanging.push(raw.socket);
  if (order.until && !(await awaitValue(sessionIdOf(headers), order.until))) return void raw.socket.destroy();
  if (order.delayMs) await wait(order.delayMs);
  if (order.holdMs) holdBack(response, order.holdMs);
  if (order.drop) return void raw.socket.destroy();
  for (const [name, value] of Object.entries(order.headers ?? {})) response.setHeader(name, value);
  if (order.quotes) {
    const error = { message: `Cannot read ${body}`, extensions: { url: url.href, headers } };
    return sendJson(response, { errors: [error] }, order.status);
  }
  if (order.status) return sendJson(response, order.body ?? {}, order.status);
  if (order.repeat) await service.handle(asked, new ServerResponse(raw));
  if (order.lose) {
    await service.handle(asked, new ServerResponse(raw));
    return void raw.socket.destroy();
  }
  await service.handle(asked, response);
}

/** Makes one server for all services. The first label of the host and the path choose the service. */
export function createServicesServer(services: readonly Service[], fallback: Service): Server {
  const known = new Set(services.flatMap(({ hosts }) => hosts));

  function find(host: string, path: string): Service | undefined {
    if (!known.has(host)) return fallback;
    return services.find(
      ({ hosts, paths }) => hosts.includes(host) && (!paths || paths.some((start) => path.startsWith(start))),
    );
  }

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    allowEveryPage(request, response);
    if (request.method === 'OPTIONS') return sendNothing(response, 204);

    const authority = request.headers.host ?? 'localhost';
    const host = authority.split('.')[0] ?? '';
    const url = new URL(request.url ?? '/', `http://${authority}`);
    const service = find(host, url.pathname);
    const body = await text(request);
    if (!service) return sendNothing(response, 404);
    const { headers, method = 'GET' } = request;
    const asked: ServiceRequest = { method, host, url, headers, body, raw: request };
    if (service === fallback) return service.handle(asked, response);

    const session = getSession(sessionIdOf(headers));
    record(session, { service: service.name, method, url: url.href, headers, body });
    const order = takeOrder(session, service.name, url.href + body);
    if (LATEST_MS && order?.delayMs === undefined) await wait(Math.random() * LATEST_MS);
    return order ? obey(order, service, asked, response) : service.handle(asked, response);
  }

  // Keeps connections open while a test is busy for some seconds.
  return createServer({ keepAliveTimeout: 60_000 }, (request, response) => {
    answer(request, response).catch((error: unknown) => {
      console.error(error);
      if (!response.headersSent) sendJson(response, { error: String(error) }, 500);
    });
  });
}
