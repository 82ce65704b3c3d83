/**
 * The answer to a change. "unknown" means that nobody knows yet if it was made, and "refused" that the shopper was told
 * why it wasn't.
 */
export type Answer = 'done' | 'failed' | 'refused' | 'unknown';

/** Counts things as the app has told the shopper. */
export class Ledger {
  readonly #counts = new Map<string, number>();
  /** Changes that have failed or are unknown, so that the count may be different. */
  readonly #doubts = new Map<string, Answer>();

  get = (thing: string): number => this.#counts.get(thing) ?? 0;

  tell(thing: string, count: number, answer: Answer): Answer {
    if (answer === 'done') this.#counts.set(thing, count);
    else if (this.#doubts.get(thing) !== 'unknown') this.#doubts.set(thing, answer);
    return answer;
  }

  /** Whether the outcome of a change is still unknown. */
  isOpen = (): boolean => [...this.#doubts.values()].includes('unknown');

  clear(): void {
    this.#counts.clear();
    this.#doubts.clear();
  }

  /** Compares the counts with the real ones, and lists the differences. The real ones count from then on. */
  settle(kind: string, count: (thing: string) => number): string[] {
    return [...new Set([...this.#counts.keys(), ...this.#doubts.keys()])].flatMap((thing) => {
      const [told, there, doubt] = [this.get(thing), count(thing), this.#doubts.get(thing)];
      this.#doubts.delete(thing);
      this.#counts.set(thing, there);
      if (there === told || doubt === 'unknown') return [];
      if (doubt) return `${kind}: told that it failed, but it was done`;
      return there < told ? `${kind}: told that it is saved, but it is gone` : `${kind}: more than was told`;
    });
  }
}
