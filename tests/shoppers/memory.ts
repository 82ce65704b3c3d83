import { REGION } from '@/core/enums/regions';
import type { Customer } from './app';
import { Ledger } from './ledger';

export type Belonging = 'address' | 'answer' | 'brand' | 'entry' | 'favorite' | 'feedback';

/**
 * The shopper's knowledge. Customer, bag and products are remembered by region, and everything else by customer or
 * device.
 */
export class Memory {
  region: REGION = REGION.WW;
  readonly #customers = new Map<REGION, Customer>();
  readonly #ledgers = new Map<string, Ledger>();

  get customer(): Customer | undefined {
    return this.#customers.get(this.region);
  }

  /** A new customer has another bag, and other answers in the feed. */
  set customer(customer: Customer | undefined) {
    this.getLedger('bag line').clear();
    this.getLedger('answer').clear();
    if (customer) this.#customers.set(this.region, customer);
    else this.#customers.delete(this.region);
  }

  /** "Sign Out" removes all data of the customer from the device, in every region. */
  signOut(): void {
    this.#customers.clear();
    this.getLedger('answer').clear();
    for (const region of Object.values(REGION)) this.getLedger('bag line', region).clear();
  }

  getLedger(kind: Belonging | 'bag line', region = this.region): Ledger {
    const holder = this.customer ?? 'device';
    const owners = {
      'bag line': region,
      favorite: `${holder} ${region}`,
      entry: holder,
      address: holder,
      brand: holder,
      answer: 'device',
      feedback: 'device',
    };
    const name = `${kind} ${owners[kind]}`;
    const ledger = this.#ledgers.get(name) ?? new Ledger();
    this.#ledgers.set(name, ledger);
    return ledger;
  }
}
