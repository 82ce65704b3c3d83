/**
 * The outcome of a change. "unknown" means that it is not yet known whether it was made, and "refused" that the shopper
 * has seen the reason why it wasn't.
 */
export type Outcome = 'done' | 'failed' | 'refused' | 'unknown';

/** The quantities that the shopper expects, from what the app has reported. */
export class ExpectedQuantities {
  readonly #counts = new Map<string, number>();
  /** The outcomes of changes that have failed or are unknown, so that the count may be different. */
  readonly #uncertain = new Map<string, Outcome>();

  get = (item: string): number => this.#counts.get(item) ?? 0;

  record(item: string, count: number, outcome: Outcome): Outcome {
    if (outcome === 'done') this.#counts.set(item, count);
    else if (this.#uncertain.get(item) !== 'unknown') this.#uncertain.set(item, outcome);
    return outcome;
  }

  /** Whether the outcome of a change is still unknown. */
  isPending = (): boolean => [...this.#uncertain.values()].includes('unknown');

  clear(): void {
    this.#counts.clear();
    this.#uncertain.clear();
  }

  /** Replaces the expected quantities with the real ones, and returns the differences. */
  settle(kind: string, count: (item: string) => number): string[] {
    return [...new Set([...this.#counts.keys(), ...this.#uncertain.keys()])].flatMap((item) => {
      const [expected, actual, outcome] = [this.get(item), count(item), this.#uncertain.get(item)];
      this.#uncertain.delete(item);
      this.#counts.set(item, actual);
      if (actual === expected || outcome === 'unknown') return [];
      if (outcome) return `${kind}: reported as failed, but it was done`;
      return actual < expected ? `${kind}: reported as saved, but it is gone` : `${kind}: more than reported`;
    });
  }
}
