import type { Socket } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

/**
 * Identifies the test session of a request. Each session has its own data and interceptions, so that tests can run in
 * parallel.
 */
export const SESSION_HEADER = 'x-test-session';

/** Returns the session of a request. Requests without the header share one session. */
export const getSessionId = (headers: Readonly<Record<string, unknown>>): string =>
  String(headers[SESSION_HEADER] ?? '');

export type Interception = {
  service: string;
  /** Intercepts only requests whose URL or body contains this text. */
  match?: string;
  /** The number of requests to intercept. By default, all until the session is reset. */
  times?: number;
  /** Delays the request before the service handles it. */
  delayMs?: number;
  /** Delays the request until the test has set a value of this name. */
  until?: string;
  /** Delays the response after the service has handled the request, so that it may be outdated. */
  responseDelayMs?: number;
  /** Responds with this status and body instead of calling the service. */
  status?: number;
  body?: unknown;
  /** Responds with an error that quotes the whole request, as some servers do. */
  echoesRequest?: boolean;
  headers?: Record<string, string>;
  /** Closes the connection instead of responding. The service does not handle the request. */
  dropsRequest?: boolean;
  /** Handles the request, but closes the connection instead of responding. */
  dropsResponse?: boolean;
  /** Handles the request twice, as if the browser had repeated it. */
  repeat?: boolean;
  /** Doesn't respond. The connection is closed when the session is reset. */
  hang?: boolean;
};

export type ReceivedRequest = {
  service: string;
  method: string;
  url: string;
  headers: Record<string, unknown>;
  body: string;
};

type Session = {
  interceptions: Interception[];
  received: ReceivedRequest[];
  values: Map<string, unknown>;
  /** The connections of requests that get no response. */
  hanging: Socket[];
};

const sessions = new Map<string, Session>();

export function getSession(id: string): Session {
  const session = sessions.get(id) ?? { interceptions: [], received: [], values: new Map(), hanging: [] };
  sessions.set(id, session);
  return session;
}

/**
 * The maximum number of requests that a session stores, so that a browser left open for days does not fill the memory.
 */
const MAX_RECEIVED = 2000;

export function recordRequest({ received }: Session, request: ReceivedRequest): void {
  received.push(request);
  if (received.length > MAX_RECEIVED) received.shift();
}

/** Stores a value for each session: created at its first use, and deleted with the session. */
export function perSession<T>(create: () => T): (sessionId: string) => T {
  const values = new WeakMap<Session, T>();
  return (sessionId) => {
    const session = getSession(sessionId);
    const value = values.get(session) ?? create();
    values.set(session, value);
    return value;
  };
}

/** Waits until a session has a value. Returns false if the session was reset before that. */
export async function awaitValue(sessionId: string, name: string): Promise<boolean> {
  const session = getSession(sessionId);
  while (sessions.get(sessionId) === session && !session.values.has(name)) await wait(5);
  return session.values.has(name);
}

export function resetSession(id: string): void {
  for (const connection of getSession(id).hanging) connection.destroy();
  sessions.delete(id);
}

/** Returns the interception for a request, and decrements its count. */
export function takeInterception(session: Session, service: string, text: string): Interception | undefined {
  const interception = session.interceptions.find(
    (candidate) => candidate.service === service && (!candidate.match || text.includes(candidate.match)),
  );
  if (interception?.times !== undefined) {
    interception.times -= 1;
    if (interception.times <= 0) session.interceptions.splice(session.interceptions.indexOf(interception), 1);
  }
  return interception;
}
