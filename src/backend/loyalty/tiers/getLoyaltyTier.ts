import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { TierRecord } from './records';

type Membership = Pick<VoskCustomer, 'tier' | 'totalLoyaltyPoints'>;

type LoyaltyTier = {
  currentPoints?: number;
  currentTier?: TierRecord;
  /** Negative if the member already has enough points. */
  pointsUntilNextTier?: number;
};

const hasPoints = (tier: TierRecord): tier is TierRecord & { min_points: string } =>
  Boolean(tier.min_points?.trim()) && Number.isFinite(Number(tier.min_points));

/** Returns the next higher tier, or undefined for a tier that is not reached by points. */
function findNextTier(tiers: readonly TierRecord[], current: TierRecord | undefined) {
  const sortedTiers = tiers.filter(hasPoints).sort((a, b) => Number(a.min_points) - Number(b.min_points));
  const index = sortedTiers.findIndex(({ handle }) => handle === current?.handle);
  return index < 0 ? undefined : sortedTiers[index + 1];
}

/** Returns the member's tier, and the number of points to the next one. */
export function getLoyaltyTier(
  membership: Membership | null | undefined,
  tiers: readonly TierRecord[] | null | undefined,
): LoyaltyTier {
  if (!membership || !tiers) return {};
  const points = membership.totalLoyaltyPoints ?? undefined;
  const handle = membership.tier?.handle;
  const currentTier = handle ? tiers.find((tier) => tier.handle === handle) : undefined;
  const next = findNextTier(tiers, currentTier);
  return {
    currentPoints: points,
    currentTier,
    pointsUntilNextTier: next && Number(next.min_points) - (points ?? 0),
  };
}
