import type { Socket } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import type { MemberRow } from '@services/vosk/data/members.data';

/**
 * Identifies the test session of a request. Each session has its own data and interceptions, so that tests can run in
 * parallel.
 */
export const SESSION_HEADER = 'x-test-session';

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

type Table<T> = Readonly<Record<string, T | undefined>>;

/** What a test can change in its session with `setValue`. */
export type TestValues = {
  // The shop. Products and collections are named by their handles, and a size is "handle/size".
  /** The remaining stock of each size of a product, or of one size. */
  stock?: Table<number>;
  /** The current prices of products or sizes in US dollars. One below the usual price is a sale. */
  prices?: Table<number>;
  /** The maximum quantities of products in a cart, with the error for them. */
  limits?: Table<{ most: number; code: 'MAXIMUM_EXCEEDED' | 'VALIDATION_CUSTOM'; message: string }>;
  /** The new handles of products and collections. */
  renamed?: Readonly<Record<string, string>>;
  /** The current tags of products. */
  tags?: Table<readonly string[]>;
  /** The number of lengths of a pair of jeans, to give it more sizes than one response contains. */
  lengths?: Table<number>;
  deletedSizes?: readonly string[];
  /** Products that the shop no longer has. */
  withdrawn?: readonly string[];
  /** The ids of carts that have expired. */
  expiredCarts?: readonly string[];
  /** Whether the storefront fails for every product that another record refers to. */
  hasInternalErrors?: boolean;

  // The customer's account.
  /** The e-mail address of a customer who signs in without the login page. */
  customer?: string;
  /** The lifetime of a new access token, normally an hour. */
  accountTokenMinutes?: number;
  /** The same for the storefront's own tokens, normally 30 days. With a negative number they have already expired. */
  customerTokenDays?: number;
  /** Whether subscribers confirm the newsletter by e-mail. */
  confirmsByMail?: boolean;

  // The loyalty back-end.
  /** The lifetime of a new access token, normally an hour. */
  tokenMinutes?: number;
  /** The oldest version of the app that the back-end accepts. */
  oldestVersion?: string;
  /** The time at which all drawings end. */
  drawingsEnd?: string | null;
  /** The results of the member's entries, by the drawings' ids. */
  drawingOutcomes?: Table<MemberRow['entries'][number][1]>;
  /** Whether paid entries don't arrive. */
  areEntriesLate?: boolean;
  /** Entries newer than the member's own, for a list of several pages. */
  laterEntries?: MemberRow['entries'];
  /** The number of additional offers of each kind, and of additional favorites. */
  extraOfferCount?: number;
  olderFavorites?: number;

  /** The values of the remote configuration that differ from the usual ones. */
  remoteConfig?: Readonly<Record<string, unknown>>;
  /** A published page, by its id. */
  [screen: `screen-${string}`]: readonly object[] | undefined;
};

export type ReceivedRequest = {
  service: string;
  method: string;
  url: string;
  headers: Record<string, unknown>;
  body: string;
};

export type Session = {
  id: string;
  interceptions: Interception[];
  received: ReceivedRequest[];
  /** Also has the names for which held requests wait. */
  values: TestValues & Record<string, unknown>;
  /** The connections of requests that get no response. */
  hanging: Socket[];
};

const sessions = new Map<string, Session>();

export function getSession(id: string): Session {
  const session = sessions.get(id) ?? { id, interceptions: [], received: [], values: {}, hanging: [] };
  sessions.set(id, session);
  return session;
}

/** Returns the session of a request. Requests without the header share one session. */
export const findSession = (headers: Readonly<Record<string, unknown>>): Session =>
  getSession(String(headers[SESSION_HEADER] ?? ''));

/**
 * The maximum number of requests that a session stores, so that a browser left open for days does not fill the memory.
 */
const MAX_RECEIVED = 2000;

export function recordRequest({ received }: Session, request: ReceivedRequest): void {
  received.push(request);
  if (received.length > MAX_RECEIVED) received.shift();
}

/** Stores a value for each session: created at its first use, and deleted with the session. */
export function perSession<T>(create: () => T): (session: Session) => T {
  const values = new WeakMap<Session, T>();
  return (session) => {
    const value = values.get(session) ?? create();
    values.set(session, value);
    return value;
  };
}

/** Waits until a session has a value. Returns false if the session was reset before that. */
export async function awaitValue(session: Session, name: string): Promise<boolean> {
  while (sessions.get(session.id) === session && !(name in session.values)) await wait(5);
  return name in session.values;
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
