import type { Account } from '@services/accounts/accounts';
import type { Product } from '@services/seed/catalogue';
import { tiers } from '@services/seed/data/loyalty.data';
import { memberRows } from '@services/vosk/data/members.data';

const percentages: readonly (readonly [tier: string, percentage: number])[] = [
  ['tier__ember', 15],
  ['tier__employee', 30],
];

/** What members of a tier save on a product: only some have such a price, and none that is reduced for everybody. */
const discountsOn = ({ number, wasPrice }: Product) => (number % 13 === 0 && !wasPrice ? percentages : []);

/** The metafield that tells the app of it. */
export const describeDiscounts = (product: Product) =>
  discountsOn(product).map(([handle, value]) => ({
    handle,
    message: `${tiers.find((tier) => tier.handle === handle)?.name[0]} members save ${value}%`,
    value: { percentage: { value } },
  }));

/** What the platform takes off for a customer to whom the program gives such prices. */
export function memberPercentage(product: Product, buyer: Account | undefined): number {
  const { features = [] } = memberRows[buyer?.email ?? ''] ?? {};
  const hasPrices = features.some(({ feature, scope }) => feature === 'DISCOUNT' && scope === 'WRITE');
  const [, percentage = 0] = discountsOn(product).find(([tier]) => tier === buyer?.tier) ?? [];
  return hasPrices ? percentage : 0;
}
