import type { RequestContext } from '../scope';
import { getId } from '../store';

/** The selling plan for entries to a drawing. The shopper pays only after winning. */
export function sellingPlan({ store }: RequestContext) {
  return {
    __typename: 'SellingPlan',
    id: getId(store, 'SellingPlan', 1),
    name: 'Drawing entry',
    description: 'Charged only if you win.',
    options: [{ name: 'Payment', value: 'Pay when you win' }],
    recurringDeliveries: false,
    priceAdjustments: [],
  };
}
