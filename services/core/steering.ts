import type { Socket } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

/**
 * Holds the orders of tests to the services: delay, refuse or break the next responses. Each browser context has its
 * own session, named in the header below, so that tests can run at the same time.
 */
export const SESSION_HEADER = 'x-test-session';

/** Requests without a session's name share one session. */
export const sessionIdOf = (headers: Readonly<Record<string, unknown>>): string =>
  String(headers[SESSION_HEADER] ?? '');

export type Order = {
  service: string;
  /** The order affects only requests whose address or body contains this text. */
  match?: string;
  /** The number of responses that the order affects. Without it, the order is in force until the session is reset. */
  times?: number;
  /** The service is asked this much later. */
  delayMs?: number;
  /** The service is asked once the session has a value of this name. */
  until?: string;
  /**
   * The service does its work at once, but its response is held back for this long: what is in it may be old by then.
   */
  holdMs?: number;
  /** The service is not asked. These are the status and the body of the response. */
  status?: number;
  body?: unknown;
  /** Answers with an error that quotes the whole request, as some servers do. */
  quotes?: boolean;
  headers?: Record<string, string>;
  /** Cuts the connection instead of answering. The service does nothing. */
  drop?: boolean;
  /** Lets the service do its work, but cuts the connection instead of answering. */
  lose?: boolean;
  /** Lets the service do its work twice, as if the browser had repeated the request by itself. */
  repeat?: boolean;
  /** Doesn't answer. The connection is cut when the session is reset. */
  hang?: boolean;
};

export type Received = {
  service: string;
  method: string;
  url: string;
  headers: Record<string, unknown>;
  body: string;
};

type Session = {
  orders: Order[];
  received: Received[];
  values: Map<string, unknown>;
  /** The connections of requests that get no response. */
  hanging: Socket[];
};

const sessions = new Map<string, Session>();

export function getSession(id: string): Session {
  const session = sessions.get(id) ?? { orders: [], received: [], values: new Map(), hanging: [] };
  sessions.set(id, session);
  return session;
}

/** The number of requests that a session remembers, so that a browser left open for days does not fill the memory. */
const MOST_RECEIVED = 2000;

export function record({ received }: Session, request: Received): void {
  received.push(request);
  if (received.length > MOST_RECEIVED) received.shift();
}

/** Keeps a value for each session: made when it is first asked for, and gone with the session. */
export function perSession<T>(create: () => T): (sessionId: string) => T {
  const values = new WeakMap<Session, T>();
  return (sessionId) => {
    const session = getSession(sessionId);
    const value = values.get(session) ?? create();
    values.set(session, value);
    return value;
  };
}

/** Waits until a session has a value. Returns whether it has got one before it was reset. */
export async function awaitValue(sessionId: string, name: string): Promise<boolean> {
  const session = getSession(sessionId);
  while (sessions.get(sessionId) === session && !session.values.has(name)) await wait(5);
  return session.values.has(name);
}

export function resetSession(id: string): void {
  for (const connection of getSession(id).hanging) connection.destroy();
  sessions.delete(id);
}

/** Returns the order for the next response, and counts it down. */
export function takeOrder(session: Session, service: string, text: string): Order | undefined {
  const order = session.orders.find(
    (candidate) => candidate.service === service && (!candidate.match || text.includes(candidate.match)),
  );
  if (order?.times !== undefined) {
    order.times -= 1;
    if (order.times <= 0) session.orders.splice(session.orders.indexOf(order), 1);
  }
  return order;
}
