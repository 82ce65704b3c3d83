import { createServer, type IncomingMessage, type Server, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { type Service, type ServiceRequest, sendJson, sendStatus } from './service';
import {
  awaitValue,
  findSession,
  getSession,
  type Interception,
  recordRequest,
  resetSession,
  takeInterception,
} from './testSessions';

/** While the tests' pages are throttled, each response takes up to a second longer, too, unless a test delays it. */
const MAX_DELAY_MS = process.env.CORLA_SLOWED ? 1000 : 0;

/** Allows cross-origin requests, because the app in development is served from another port. */
function allowCrossOrigin(request: IncomingMessage, response: ServerResponse): void {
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

/** Delays the sending of a finished response. */
function delayResponse(response: ServerResponse, ms: number): void {
  const end = response.end.bind(response);
  response.end = (...args: unknown[]) => {
    setTimeout(() => Reflect.apply(end, response, args), ms);
    return response;
  };
}

/** Handles a request as a test's interception defines. */
async function applyInterception(
  interception: Interception,
  service: Service,
  serviceRequest: ServiceRequest,
  response: ServerResponse,
): Promise<void> {
  const { body, headers, raw, session, url } = serviceRequest;
  if (interception.hang) return void session.hanging.push(raw.socket);
  if (interception.until && !(await awaitValue(session, interception.until)))
    return void raw.socket.destroy();
  if (interception.delayMs) await wait(interception.delayMs);
  if (interception.responseDelayMs) delayResponse(response, interception.responseDelayMs);
  if (interception.dropsRequest) return void raw.socket.destroy();
  for (const [name, value] of Object.entries(interception.headers ?? {})) response.setHeader(name, value);
  if (interception.echoesRequest) {
    const error = { message: `Cannot read ${body}`, extensions: { url: url.href, headers } };
    return sendJson(response, { errors: [error] }, interception.status);
  }
  if (interception.status) return sendJson(response, interception.body ?? {}, interception.status);
  if (interception.repeat) await service.handle(serviceRequest, new ServerResponse(raw));
  if (interception.dropsResponse) {
    await service.handle(serviceRequest, new ServerResponse(raw));
    return void raw.socket.destroy();
  }
  await service.handle(serviceRequest, response);
}

/**
 * Lets tests control the services, under "/control/<session>/…": POST interceptions, PUT values/<name> (read by a
 * service, or awaited by an interception), GET received (the requests), DELETE to reset the session.
 */
function handleControl({ method, url, body }: ServiceRequest, response: ServerResponse) {
  const [, , id = '', resource, name = ''] = url.pathname.split('/').map(decodeURIComponent);
  const session = getSession(id);
  const action = `${method} ${resource ?? ''}`.trim();
  if (action === 'GET received') return sendJson(response, session.received);
  if (action === 'DELETE') resetSession(id);
  else if (action === 'POST interceptions') session.interceptions.push(JSON.parse(body));
  else if (action === 'PUT values') session.values[name] = JSON.parse(body);
  else return sendStatus(response, 404);
  sendStatus(response, 204);
}

/** Creates one server for all services. The first label of the host and the path select the service. */
export function createServicesServer(services: readonly Service[], fallback: Service): Server {
  const knownHosts = new Set(services.flatMap(({ hosts }) => hosts));

  function findService(host: string, path: string): Service | undefined {
    if (!knownHosts.has(host)) return fallback;
    return services.find(
      ({ hosts, paths }) => hosts.includes(host) && (!paths || paths.some((start) => path.startsWith(start))),
    );
  }

  async function respond(request: IncomingMessage, response: ServerResponse): Promise<void> {
    allowCrossOrigin(request, response);
    if (request.method === 'OPTIONS') return sendStatus(response, 204);

    const authority = request.headers.host ?? 'localhost';
    const host = authority.split('.')[0] ?? '';
    const url = new URL(request.url ?? '/', `http://${authority}`);
    const service = findService(host, url.pathname);
    const body = await text(request);
    if (!service) return sendStatus(response, 404);
    const { headers, method = 'GET' } = request;
    const session = findSession(headers);
    const serviceRequest: ServiceRequest = { method, host, url, headers, body, session, raw: request };
    if (service === fallback && url.pathname.startsWith('/control/'))
      return handleControl(serviceRequest, response);
    if (service === fallback) return service.handle(serviceRequest, response);

    recordRequest(session, { service: service.name, method, url: url.href, headers, body });
    const interception = takeInterception(session, service.name, url.href + body);
    if (MAX_DELAY_MS && interception?.delayMs === undefined) await wait(Math.random() * MAX_DELAY_MS);
    return interception
      ? applyInterception(interception, service, serviceRequest, response)
      : service.handle(serviceRequest, response);
  }

  // Keeps connections open while a test is busy for some seconds.
  return createServer({ keepAliveTimeout: 60_000 }, (request, response) => {
    respond(request, response).catch((error: unknown) => {
      console.error(error);
      if (!response.headersSent) sendJson(response, { error: String(error) }, 500);
    });
  });
}
