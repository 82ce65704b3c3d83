import { REGION } from '@/core/enums/regions';
import type { Customer } from './app';
import { ExpectedQuantities } from './expectedQuantities';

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
