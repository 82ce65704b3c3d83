import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { TierRecord } from './records';

type Member = Pick<VoskCustomer, 'tier' | 'totalLoyaltyPoints'>;

type LoyaltyTier = {
  currentPoints?: number;
  currentTier?: TierRecord;
  /** As the shop writes it. */
  nextTierPoints?: string;
  /** Below zero when the points already suffice. */
  pointsUntilNextTier?: number;
};

const hasPoints = (tier: TierRecord): tier is TierRecord & { min_points: string } =>
  Boolean(tier.min_points?.trim()) && Number.isFinite(Number(tier.min_points));

/** The tier above, for one that is reached by points. */
function findNextTier(tiers: readonly TierRecord[], current: TierRecord | undefined) {
  const ladder = tiers.filter(hasPoints).sort((a, b) => Number(a.min_points) - Number(b.min_points));
  const place = ladder.findIndex(({ handle }) => handle === current?.handle);
  return place < 0 ? undefined : ladder[place + 1];
}

/** Where a member stands, and what is still missing to the next tier. */
export function getLoyaltyTier(
  customer: Member | null | undefined,
  tiers: readonly TierRecord[] | null | undefined,
): LoyaltyTier {
  if (!customer || !tiers) return {};
  const points = customer.totalLoyaltyPoints ?? undefined;
  const handle = customer.tier?.handle;
  const currentTier = handle ? tiers.find((tier) => tier.handle === handle) : undefined;
  const next = findNextTier(tiers, currentTier);
  return {
    currentPoints: points,
    currentTier,
    nextTierPoints: next?.min_points,
    pointsUntilNextTier: next && Number(next.min_points) - (points ?? 0),
  };
}
