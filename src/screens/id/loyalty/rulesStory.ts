import type { RulesStories } from '@framework/env/config';
import type { TierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import type { REGION } from '@/core/enums/regions';

type Member = Pick<TierInfo, 'currentTier' | 'customerSpecialPrograms' | 'customerTiers'>;

/**
 * Returns the id of the story with a member's rules. Rules of their newest special program take precedence over the
 * tier's own.
 */
export function findRulesStoryId(
  stories: RulesStories,
  { currentTier, customerSpecialPrograms, customerTiers }: Member,
  region: REGION,
): string | undefined {
  const tier = currentTier?.handle ?? customerTiers?.at(-1);
  if (!tier) return undefined;
  const program = customerSpecialPrograms?.at(-1);
  return (program && stories[program]?.[tier]) || stories[region][tier];
}
