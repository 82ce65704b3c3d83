/** What a shopper did in the feed, with who and when. */
export type Interaction = Record<string, unknown> & {
  session_id: string;
  profile_id: string;
  timestamp: string;
};

const BATCH = 5;

/** Waits until there are enough of them for one request, and keeps them until the service has taken them. */
export class Interactions {
  #queue: Interaction[] = [];
  readonly all: Interaction[] = [];

  get queue(): readonly Interaction[] {
    return this.#queue;
  }

  get isDue(): boolean {
    return this.#queue.length >= BATCH;
  }

  add(interaction: Interaction): void {
    this.#queue.push(interaction);
    this.all.push(interaction);
  }

  /** More may have come while these were under way. */
  forget(sent: readonly Interaction[]): void {
    this.#queue = this.#queue.filter((interaction) => !sent.includes(interaction));
  }
}
