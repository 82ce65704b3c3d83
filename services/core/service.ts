import type { IncomingMessage, ServerResponse } from 'node:http';

/** One outside party that the local services stand in for. */
export type Service = {
  name: string;
  /** The host labels that it answers under "localhost": "shop-us" for shop-us.localhost. */
  hosts: readonly string[];
  handle(request: ServiceRequest, response: ServerResponse): void | Promise<void>;
};

export type ServiceRequest = {
  method: string;
  host: string;
  url: URL;
  headers: IncomingMessage['headers'];
  /** The whole body as text. */
  body: string;
  /** The raw request, its body already read, for a package that brings its own handler. */
  raw: IncomingMessage;
};

export function sendJson(response: ServerResponse, value: unknown, status = 200): void {
  response.writeHead(status, { 'content-type': 'application/json; charset=utf-8' });
  response.end(JSON.stringify(value));
}

export function sendNothing(response: ServerResponse, status: number): void {
  response.writeHead(status).end();
}
