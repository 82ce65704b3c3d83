import type { TestServices } from '@services/testing/connectServices';
import { type App, openApp, wipeDevice } from './app';
import { isForMembers } from './feed';
import { type Belonging, Memory } from './memory';
import type { Network } from './network';
import { containsOtherCustomer, show } from './traces';

/**
 * A random shopper on a new device. The shopper remembers the app's messages, and compares them with the services'
 * data.
 */
export class Shopper {
  readonly memory = new Memory();
  /** The cases in which the app's messages were wrong. */
  readonly problems = new Set<string>();
  /** The calls to outside services of the apps that were closed. */
  readonly #notes: unknown[] = [];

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
  get notes(): unknown[] {
    return [...this.#notes, this.app.getNotes()];
  }

  /** Waits for pending requests first: no app could keep its tokens if it is closed during their refresh. */
  async restart(): Promise<void> {
    await this.network.settle();
    this.#notes.push(this.app.getNotes());
    this.app = await openApp(this.services, this.network.port);
  }

  /** Compares the app's messages with the services' data, on a network without trouble. */
  async check(): Promise<void> {
    const { app, memory } = this;
    this.network.spoil();
    // A service may still be processing a request whose connection has broken.
    await this.network.settle();
    // The app may be about to repair what a late request has changed.
    await app.awaitBag();
    await app.waitForPendingSignOut();
    const isRight = this.#knowsCustomer();
    if (!isRight)
      this.#report(memory.customer ? 'signed out unasked' : 'signed in, though the app reported a failure');

    const [visibleLines, hasFailed] = [show(app.getLines()), app.hasFailed()];
    await app.readBag();
    const lines = app.getLines();
    // The app has announced that fewer of these are left.
    const short = app.takeShortages();
    for (const variant of short) memory.of('bag line').note(variant, lines.get(variant) ?? 0, 'done');
    if (isRight && !hasFailed && !short.length && visibleLines !== show(lines))
      this.#report('bag: shows something else than it holds');
    if (app.hasHiddenRule()) this.#report("bag: the shop's own rule is not shown");
    if (app.hasShownOtherBag()) this.#report('bag: that of somebody else is on show');
    this.#report(...memory.of('bag line').settle('bag line', (variant) => lines.get(variant) ?? 0));
    // This also removes the answers of a previous shopper, if that has failed before.
    if (!(await this.readFeed())) this.#report('the feed is empty, though all works');
    if (isRight) await this.#checkBelongings();
    if (containsOtherCustomer(this.network.takeSent(), memory.customer))
      this.#report('something of another customer is sent');
  }

  async #checkBelongings(): Promise<void> {
    const { app, memory } = this;
    const lists: [Belonging, () => Promise<string[]>][] = [
      ['favourite', app.readWishes],
      ['answer', app.readAnswers],
      ['letter', app.readLetters],
    ];
    if (memory.customer) {
      lists.push(['entry', app.readEntries], ['address', app.readAddresses], ['brand', app.readBrands]);
    }
    for (const [kind, read] of lists) {
      const list = await read().catch(() => undefined);
      const count = (id: string) => list?.filter((item) => item === id).length ?? 0;
      if (!this.#knowsCustomer()) return this.#report('signed out unasked');
      if (list) this.#report(...memory.of(kind).settle(kind, count));
      else this.#report(`${kind}: cannot be read, though all works`);
    }
  }

  /** Reads the feed, and returns whether it had posts. */
  async readFeed(): Promise<boolean> {
    const posts = await this.app.readFeed();
    if (!this.memory.customer && posts.some(isForMembers))
      this.#report('a guest is shown what is for members');
    return posts.length > 0;
  }

  checkForLeaks(): void {
    if (containsOtherCustomer(this.app.getMemory(), this.memory.customer))
      this.#report('something of another customer is there');
  }

  #knowsCustomer = () => this.app.isSignedIn() === Boolean(this.memory.customer);

  #report(...problems: string[]): void {
    for (const problem of problems) this.problems.add(problem);
  }
}
