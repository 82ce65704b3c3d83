import { IncomingMessage, type ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import type { Session } from './testSessions';

/** A local fake of one outside service. */
export type Service = {
  name: string;
  /** The hosts of the service, without "localhost": "shop-us" means shop-us.localhost. */
  hosts: readonly string[];
  /** The prefixes of the service's paths, if several services share a host. */
  paths?: readonly string[];
  handle(request: ServiceRequest, response: ServerResponse): void | Promise<void>;
};

export type ServiceRequest = {
  method: string;
  host: string;
  url: URL;
  headers: IncomingMessage['headers'];
  body: string;
  /** The test session, whose data the response contains. */
  session: Session;
  /** The original request. Its body has already been read: see `withUnreadBody`. */
  raw: IncomingMessage;
};

/** Returns the request with an unread body, for packages that bring their own request handler. */
export function withUnreadBody({ raw, body }: ServiceRequest): IncomingMessage {
  const replayed = new IncomingMessage(raw.socket);
  // The connection would be closed after a request that counts as incomplete.
  Object.assign(replayed, { method: raw.method, url: raw.url, httpVersion: raw.httpVersion, complete: true });
  replayed.headers = raw.headers;
  replayed.push(body);
  replayed.push(null);
  return replayed;
}

/** The size of a network packet. Compression does not make a response that fits into one any faster. */
const PACKET_BYTES = 1400;

export function sendJson(response: ServerResponse, value: unknown, status = 200): void {
  const text = JSON.stringify(value);
  response.setHeader('content-type', 'application/json; charset=utf-8');
  // Otherwise a throttled network would seem slower than it is.
  const isCompressed =
    text.length > PACKET_BYTES && /gzip/.test(String(response.req.headers['accept-encoding']));
  if (isCompressed) response.setHeader('content-encoding', 'gzip');
  response.writeHead(status);
  response.end(isCompressed ? gzipSync(text) : text);
}

export function sendText(response: ServerResponse, text: string): void {
  response.writeHead(200, { 'content-type': 'text/plain; charset=utf-8' }).end(text);
}

export function sendPage(response: ServerResponse, html: string): void {
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(html);
}

export function sendStatus(response: ServerResponse, status: number): void {
  response.writeHead(status).end();
}
