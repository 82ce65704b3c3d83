import type { Account } from '@services/customerAccount/accounts';
import type { Product } from '@services/seed/catalog';
import { tiers } from '@services/seed/data/loyalty.data';
import { memberRows } from '@services/vosk/data/members.data';

const percentages: readonly (readonly [tier: string, percentage: number])[] = [
  ['tier__ember', 15],
  ['tier__employee', 30],
];

/** Returns the tiers' discounts on a product. Only some products have them, and none at a lower price. */
const discountsOn = ({ number, wasPrice }: Product) => (number % 13 === 0 && !wasPrice ? percentages : []);

/** Returns the value of the metafield that describes these discounts. */
export const describeDiscounts = (product: Product) =>
  discountsOn(product).map(([handle, value]) => ({
    handle,
    message: `${tiers.find((tier) => tier.handle === handle)?.name[0]} members save ${value}%`,
    value: { percentage: { value } },
  }));

/** Returns a customer's discount on a product, in percent. Only some members have member prices. */
export function memberPercentage(product: Product, buyer: Account | undefined): number {
  const { features = [] } = memberRows[buyer?.email ?? ''] ?? {};
  const hasPrices = features.some(({ feature, scope }) => feature === 'DISCOUNT' && scope === 'WRITE');
  const [, percentage = 0] = discountsOn(product).find(([tier]) => tier === buyer?.tier) ?? [];
  return hasPrices ? percentage : 0;
}
