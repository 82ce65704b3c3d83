/**
 * What a test asks of the services: delay, refuse or break the next answers. Each browser context names its own
 * session (the header below), so that tests can run beside one another.
 */
export const SESSION_HEADER = 'x-test-session';

/** Requests that name no session share one. */
export const sessionIdOf = (headers: Readonly<Record<string, unknown>>): string =>
  String(headers[SESSION_HEADER] ?? '');

export type Order = {
  service: string;
  /** Only requests whose address or body contains this text. */
  match?: string;
  /** How many answers it holds for; every one until the session is reset when absent. */
  times?: number;
  delayMs?: number;
  /** Answers with this status and body in place of the service. */
  status?: number;
  body?: unknown;
  /** Answers with an error that repeats the whole request, as careless servers do. */
  quotes?: boolean;
  headers?: Record<string, string>;
  /** Cuts the connection without an answer. */
  drop?: boolean;
  /** Carries out what it is asked for, and cuts the connection without an answer. */
  lose?: boolean;
  /** Carries it out twice, as if the browser had sent it again by itself, and answers the second time. */
  repeat?: boolean;
  /** Never answers. */
  hang?: boolean;
};

export type Received = {
  service: string;
  method: string;
  url: string;
  headers: Record<string, unknown>;
  body: string;
};

type Session = { orders: Order[]; received: Received[]; values: Map<string, unknown> };

const sessions = new Map<string, Session>();

export function getSession(id: string): Session {
  const session = sessions.get(id) ?? { orders: [], received: [], values: new Map() };
  sessions.set(id, session);
  return session;
}

/** How many requests a session remembers: a browser left open for days must not fill the memory. */
const MOST_RECEIVED = 2000;

export function record({ received }: Session, request: Received): void {
  received.push(request);
  if (received.length > MOST_RECEIVED) received.shift();
}

export const resetSession = (id: string): void => void sessions.delete(id);

/** The order that the next answer must follow, counted down. */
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
