/** What a shopper is told of a change: nobody may know yet whether it was made. */
export type Answer = 'done' | 'failed' | 'unknown';

/** How often each thing is there, as far as the shopper was told. */
export class Ledger {
  readonly #counts = new Map<string, number>();
  /** What may be otherwise, for all the shopper knows. */
  readonly #doubts = new Map<string, Answer>();

  get = (thing: string): number => this.#counts.get(thing) ?? 0;

  tell(thing: string, count: number, answer: Answer): void {
    if (answer === 'done') this.#counts.set(thing, count);
    else if (this.#doubts.get(thing) !== 'unknown') this.#doubts.set(thing, answer);
  }

  /** Whether something may still be made of which nobody knows yet. */
  isOpen = (): boolean => [...this.#doubts.values()].includes('unknown');

  clear(): void {
    this.#counts.clear();
    this.#doubts.clear();
  }

  /** Where the shopper was told something else than what there is. From then on they know. */
  settle(kind: string, count: (thing: string) => number): string[] {
    return [...new Set([...this.#counts.keys(), ...this.#doubts.keys()])].flatMap((thing) => {
      const [told, there, doubt] = [this.get(thing), count(thing), this.#doubts.get(thing)];
      this.#doubts.delete(thing);
      this.#counts.set(thing, there);
      if (there === told || doubt === 'unknown') return [];
      if (doubt === 'failed') return `${kind}: told that it failed, but it was done`;
      return there < told ? `${kind}: told that it is saved, but it is gone` : `${kind}: more than was told`;
    });
  }
}
