/**
 * The outcome of a change. "unknown" means that it is not yet known whether it was made, and "refused" that the shopper
 * was told why it wasn't.
 */
export type Outcome = 'done' | 'failed' | 'refused' | 'unknown';

/** Counts things according to the app's messages. */
export class Ledger {
  readonly #counts = new Map<string, number>();
  /** The outcomes of changes that have failed or are unknown, so that the count may be different. */
  readonly #uncertain = new Map<string, Outcome>();

  get = (thing: string): number => this.#counts.get(thing) ?? 0;

  note(thing: string, count: number, response: Outcome): Outcome {
    if (response === 'done') this.#counts.set(thing, count);
    else if (this.#uncertain.get(thing) !== 'unknown') this.#uncertain.set(thing, response);
    return response;
  }

  /** Whether the outcome of a change is still unknown. */
  isPending = (): boolean => [...this.#uncertain.values()].includes('unknown');

  clear(): void {
    this.#counts.clear();
    this.#uncertain.clear();
  }

  /** Compares the counts with the real ones, and lists the differences. The real ones count from then on. */
  settle(kind: string, count: (thing: string) => number): string[] {
    return [...new Set([...this.#counts.keys(), ...this.#uncertain.keys()])].flatMap((thing) => {
      const [told, there, response] = [this.get(thing), count(thing), this.#uncertain.get(thing)];
      this.#uncertain.delete(thing);
      this.#counts.set(thing, there);
      if (there === told || response === 'unknown') return [];
      if (response) return `${kind}: told that it failed, but it was done`;
      return there < told ? `${kind}: told that it is saved, but it is gone` : `${kind}: more than was told`;
    });
  }
}
