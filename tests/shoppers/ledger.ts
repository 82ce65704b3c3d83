/**
 * The outcome of a change. "unknown" means that it is not yet known whether it was made, and "refused" that the shopper
 * has seen the reason why it wasn't.
 */
export type Outcome = 'done' | 'failed' | 'refused' | 'unknown';

/** Counts things according to the app's messages. */
export class Ledger {
  readonly #counts = new Map<string, number>();
  /** The outcomes of changes that have failed or are unknown, so that the count may be different. */
  readonly #uncertain = new Map<string, Outcome>();

  get = (item: string): number => this.#counts.get(item) ?? 0;

  record(item: string, count: number, response: Outcome): Outcome {
    if (response === 'done') this.#counts.set(item, count);
    else if (this.#uncertain.get(item) !== 'unknown') this.#uncertain.set(item, response);
    return response;
  }

  /** Whether the outcome of a change is still unknown. */
  isPending = (): boolean => [...this.#uncertain.values()].includes('unknown');

  clear(): void {
    this.#counts.clear();
    this.#uncertain.clear();
  }

  /** Compares the counts with the real ones, and lists the differences. The real ones count from then on. */
  settle(kind: string, count: (item: string) => number): string[] {
    return [...new Set([...this.#counts.keys(), ...this.#uncertain.keys()])].flatMap((item) => {
      const [expected, actual, response] = [this.get(item), count(item), this.#uncertain.get(item)];
      this.#uncertain.delete(item);
      this.#counts.set(item, actual);
      if (actual === expected || response === 'unknown') return [];
      if (response) return `${kind}: reported as failed, but it was done`;
      return actual < expected ? `${kind}: reported as saved, but it is gone` : `${kind}: more than reported`;
    });
  }
}
