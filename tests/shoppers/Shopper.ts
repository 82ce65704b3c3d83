import type { TestServices } from '@services/testing/connectServices';
import { type App, openApp, wipeDevice } from './app';
import { isForMembers } from './feed';
import { type Belonging, Memory } from './memory';
import type { Network } from './network';
import { containsOtherCustomer, inspectAll } from './traces';

/**
 * A random shopper on a new device. The shopper remembers the app's messages, and compares them with the services'
 * data.
 */
export class Shopper {
  readonly memory = new Memory();
  /** The cases in which the app's messages were wrong. */
  readonly problems = new Set<string>();
  /** The calls to outside services of the apps that were closed. */
  readonly #closedAppCalls: unknown[] = [];

  private constructor(
    public app: App,
    private readonly services: TestServices,
    private readonly network: Network,
  ) {}

  static async create(services: TestServices, network: Network): Promise<Shopper> {
    wipeDevice();
    return new Shopper(await openApp(services, network.port), services, network);
  }

  /** All calls to the outside services. */
  get recordedCalls(): unknown[] {
    return [...this.#closedAppCalls, this.app.getRecordedCalls()];
  }

  /** Waits for pending requests first: no app could keep its tokens if it is closed during their refresh. */
  async restart(): Promise<void> {
    await this.network.settle();
    this.#closedAppCalls.push(this.app.getRecordedCalls());
    this.app = await openApp(this.services, this.network.port);
  }

  /** Compares the app's messages with the services' data, on a network without trouble. */
  async check(): Promise<void> {
    const { app, memory } = this;
    this.network.setTrouble();
    // A service may still be processing a request whose connection has broken.
    await this.network.settle();
    // The app may be about to repair what a late request has changed.
    await app.awaitBag();
    await app.waitForPendingSignOut();
    const isSignInCorrect = this.#hasExpectedSignIn();
    if (!isSignInCorrect)
      this.#report(
        memory.customer ? 'signed out unexpectedly' : 'signed in, though the app reported a failure',
      );

    const [visibleLines, hasFailed] = [inspectAll(app.getLines()), app.hasFailed()];
    await app.readBag();
    const lines = app.getLines();
    // The app has announced that fewer of these are left.
    const shortages = app.takeShortages();
    for (const variant of shortages)
      memory.getExpected('bag line').record(variant, lines.get(variant) ?? 0, 'done');
    if (isSignInCorrect && !hasFailed && !shortages.length && visibleLines !== inspectAll(lines))
      this.#report('bag: shows outdated contents');
    if (app.isLimitMessageMissing()) this.#report("bag: the shop's own rule is not shown");
    if (app.hasShownOtherBag()) this.#report('bag: shows that of another customer');
    this.#report(...memory.getExpected('bag line').settle('bag line', (variant) => lines.get(variant) ?? 0));
    // This also removes a previous shopper's answers, if an earlier attempt failed.
    if (!(await this.readFeed())) this.#report('the feed is empty, though all services work');
    if (isSignInCorrect) await this.#checkBelongings();
    if (containsOtherCustomer(this.network.consumeSentRequests(), memory.customer))
      this.#report('sends data of another customer');
  }

  async #checkBelongings(): Promise<void> {
    const { app, memory } = this;
    const lists: [Belonging, () => Promise<string[]>][] = [
      ['favorite', app.readWishes],
      ['answer', app.readAnswers],
      ['feedback', app.readFeedback],
    ];
    if (memory.customer) {
      lists.push(
        ['entry', app.readEntries],
        ['address', app.readAddresses],
        ['favorite brand', app.readBrands],
      );
    }
    for (const [kind, read] of lists) {
      const list = await read().catch(() => undefined);
      const count = (id: string) => list?.filter((item) => item === id).length ?? 0;
      if (!this.#hasExpectedSignIn()) return this.#report('signed out unexpectedly');
      if (list) this.#report(...memory.getExpected(kind).settle(kind, count));
      else this.#report(`${kind}: cannot be read, though all services work`);
    }
  }

  /** Reads the feed, and returns whether it had posts. */
  async readFeed(): Promise<boolean> {
    const posts = await this.app.readFeed();
    if (!this.memory.customer && posts.some(isForMembers)) this.#report('a guest sees posts for members');
    return posts.length > 0;
  }

  checkForLeaks(): void {
    if (containsOtherCustomer(this.app.getAllData(), this.memory.customer))
      this.#report('still has data of another customer');
  }

  #hasExpectedSignIn = () => this.app.isSignedIn() === Boolean(this.memory.customer);

  #report(...problems: string[]): void {
    for (const problem of problems) this.problems.add(problem);
  }
}
