/** What somebody waits for whose customer has gone meanwhile. Nobody needs to be told of it. */
export class SessionOver extends Error {
  override readonly name = 'SessionOver';

  constructor() {
    super('The customer has signed out.');
  }
}

/** The time that one customer spends with the app, or a guest before and after them. */
class Session {
  readonly #waiting = new Set<() => void>();
  #isOver = false;

  get isOver(): boolean {
    return this.#isOver;
  }

  during<T>(work: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const stop = () => reject(new SessionOver());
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

/** For what looks again, later, whether its customer is still there. */
export const getSession = (): Session => session;

/** Somebody has signed in, or is signing out: whatever was begun before ends here. */
export function changeSession(): void {
  const former = session;
  session = new Session();
  former.end();
}

/** The app starts anew for somebody else: until it does, nothing is begun for anybody. */
export function closeSession(): void {
  changeSession();
  session.end();
}

/**
 * The outcome of something that is begun for the customer of this moment. When they go, whoever waits for it hears so at
 * once, and nothing follows from it: after `await during(…)` it is still the same customer.
 *
 * The clients of the services, the customer's secrets and the steps of the store wait in this way by themselves. Only
 * what else takes its time in the middle of a chain needs it: where the device is, say.
 */
export const during = <T>(work: Promise<T>): Promise<T> => session.during(work);

/** What a module remembers of the customer. The next one finds it made anew. */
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
