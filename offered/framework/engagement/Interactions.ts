/** A shopper's action in the feed, with session, profile, and time. */
export type Interaction = Record<string, unknown> & {
  session_id: string;
  profile_id: string;
  timestamp: string;
};

const BATCH_SIZE = 5;

/**
 * The queue of a shopper's interactions. They are sent once there are enough for a request, and remain in the queue
 * until the service has accepted them.
 */
export class Interactions {
  #queue: Interaction[] = [];
  readonly all: Interaction[] = [];

  get queue(): readonly Interaction[] {
    return this.#queue;
  }

  get isDue(): boolean {
    return this.#queue.length >= BATCH_SIZE;
  }

  add(interaction: Interaction): void {
    this.#queue.push(interaction);
    this.all.push(interaction);
  }

  /** Removes interactions that the service has accepted. New ones may have been added in the meantime. */
  remove(sent: readonly Interaction[]): void {
    this.#queue = this.#queue.filter((interaction) => !sent.includes(interaction));
  }
}
