import { REGION } from '@/core/enums/regions';
import type { Customer } from './app';

/**
 * The outcome of a change. "unknown" means that it is not yet known whether it was made, and "refused" that the shopper
 * has seen the reason why it wasn't.
 */
export type Outcome = 'done' | 'failed' | 'refused' | 'unknown';

/** The quantities that the shopper expects, from what the app has reported. */
class ExpectedQuantities {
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

export type Belonging = 'address' | 'answer' | 'favorite brand' | 'entry' | 'favorite' | 'feedback';

/**
 * The shopper's knowledge. Customer, bag and products are remembered by region, and everything else by customer or
 * device.
 */
export class Memory {
  region: REGION = REGION.WW;
  readonly #customers = new Map<REGION, Customer>();
  readonly #expected = new Map<string, ExpectedQuantities>();

  get customer(): Customer | undefined {
    return this.#customers.get(this.region);
  }

  /** A new customer has another bag, and other answers in the feed. */
  set customer(customer: Customer | undefined) {
    this.getExpected('bag line').clear();
    this.getExpected('answer').clear();
    if (customer) this.#customers.set(this.region, customer);
    else this.#customers.delete(this.region);
  }

  /** "Sign Out" removes all data of the customer from the device, in every region. */
  signOut(): void {
    this.#customers.clear();
    this.getExpected('answer').clear();
    for (const region of Object.values(REGION)) this.getExpected('bag line', region).clear();
  }

  getExpected(kind: Belonging | 'bag line', region = this.region): ExpectedQuantities {
    const holder = this.customer ?? 'device';
    const owners = {
      'bag line': region,
      favorite: `${holder} ${region}`,
      entry: holder,
      address: holder,
      'favorite brand': holder,
      answer: 'device',
      feedback: 'device',
    };
    const name = `${kind} ${owners[kind]}`;
    const quantities = this.#expected.get(name) ?? new ExpectedQuantities();
    this.#expected.set(name, quantities);
    return quantities;
  }
}
