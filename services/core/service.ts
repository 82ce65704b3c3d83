import { IncomingMessage, type ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';

/** One outside party that the local services stand in for. */
export type Service = {
  name: string;
  /** The host labels that it answers under "localhost": "shop-us" for shop-us.localhost. */
  hosts: readonly string[];
  /** Where several parties share a host: what the paths of this one begin with. */
  paths?: readonly string[];
  handle(request: ServiceRequest, response: ServerResponse): void | Promise<void>;
};

export type ServiceRequest = {
  method: string;
  host: string;
  url: URL;
  headers: IncomingMessage['headers'];
  /** The whole body as text. */
  body: string;
  /** The request as it came in. Its body is read already: see "replay". */
  raw: IncomingMessage;
};

/** The request once more, its body still to be read, for a package that brings its own handler. */
export function replay({ raw, body }: ServiceRequest): IncomingMessage {
  const again = new IncomingMessage(raw.socket);
  // A message that counts as cut short takes the connection down with it.
  Object.assign(again, { method: raw.method, url: raw.url, httpVersion: raw.httpVersion, complete: true });
  again.headers = raw.headers;
  again.push(body);
  again.push(null);
  return again;
}

/** A shorter answer takes no less time when it is compressed. */
const PACKET = 1400;

export function sendJson(response: ServerResponse, value: unknown, status = 200): void {
  const text = JSON.stringify(value);
  response.setHeader('content-type', 'application/json; charset=utf-8');
  // Otherwise a slow network would seem slower than it is.
  const isCompressed = text.length > PACKET && /gzip/.test(String(response.req.headers['accept-encoding']));
  if (isCompressed) response.setHeader('content-encoding', 'gzip');
  response.writeHead(status);
  response.end(isCompressed ? gzipSync(text) : text);
}

export function sendText(response: ServerResponse, text: string, type = 'text/plain; charset=utf-8'): void {
  response.writeHead(200, { 'content-type': type });
  response.end(text);
}

export function sendNothing(response: ServerResponse, status: number): void {
  response.writeHead(status).end();
}
