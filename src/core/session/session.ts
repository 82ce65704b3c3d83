/** The error with which pending work rejects after the customer has signed out. Don't show or report it. */
export class SessionOverError extends Error {
  override readonly name = 'SessionOver';

  constructor() {
    super('The customer has signed out.');
  }
}

/** The period between two sign-ins or sign-outs. */
class Session {
  readonly #waiting = new Set<() => void>();
  #isOver = false;

  get isOver(): boolean {
    return this.#isOver;
  }

  during<T>(work: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const stop = () => reject(new SessionOverError());
      if (this.#isOver) stop();
      else this.#waiting.add(stop);
      work.then(resolve, reject).finally(() => this.#waiting.delete(stop));
    });
  }

  end(): void {
    this.#isOver = true;
    for (const stop of this.#waiting) stop();
    this.#waiting.clear();
  }
}

let session = new Session();

/** Returns the current session, for code that checks later whether it is over. */
export const getSession = (): Session => session;

/** Ends the current session and all its pending work. Called when somebody signs in or out. */
export function startNewSession(): void {
  const previous = session;
  session = new Session();
  previous.end();
}

/** Ends the session for good, before the app restarts for another customer: no new work can start. */
export function endSessionForRestart(): void {
  startNewSession();
  session.end();
}

/**
 * Limits work to the current session. When the customer signs out, the promise rejects immediately, so code after
 * `await duringSession(…)` runs only for the same customer.
 *
 * Service clients, the customer's secrets and `logRequest` already do this. Use it for other slow work in the middle of
 * a chain, such as finding the device's location.
 */
export const duringSession = <T>(work: Promise<T>): Promise<T> => session.during(work);

/** Returns a `duringSession` for the current session, even if it is called in a later one. */
export function captureSession(): typeof duringSession {
  const owner = session;
  return (work) => owner.during(work);
}

/** Caches a value for one session: it is created again for the next customer. */
export function perSession<T>(create: () => T): () => T {
  let owner: Session | undefined;
  let value: T;
  return () => {
    if (owner !== session) {
      owner = session;
      value = create();
    }
    return value;
  };
}
