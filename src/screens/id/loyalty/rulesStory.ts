import type { RulesStories } from '@framework/env/config';
import type { TierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import type { REGION } from '@/core/enums/regions';

type Member = Pick<TierInfo, 'currentTier' | 'customerSpecialPrograms' | 'customerTiers'>;

/**
 * Finds the story with a member's rules: that of their newest program for their tier, or else that of the tier itself.
 */
export function findRulesStory(
  stories: RulesStories,
  { currentTier, customerSpecialPrograms, customerTiers }: Member,
  region: REGION,
): string | undefined {
  const tier = currentTier?.handle ?? customerTiers?.at(-1);
  if (!tier) return undefined;
  const program = customerSpecialPrograms?.at(-1);
  return (program && stories[program]?.[tier]) || stories[region][tier];
}
