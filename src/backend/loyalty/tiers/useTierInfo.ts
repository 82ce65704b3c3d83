import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { toDate } from '@/core/dates/operations';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { usePalette } from '@/theme/styles';
import { useSelectedLoyaltyCardState } from '../selectedLoyaltyCard';
import { getLoyaltyTier } from './getLoyaltyTier';
import { loyaltyTiersQuery, specialProgramsQuery } from './queries';
import { type SpecialProgramRecord, type TierRecord, tierHandles } from './records';
import { getPunchCardStyle, getRulesUrl, getTierBackground, getTierColors } from './tierStyle';

type Metafields = readonly { key: string; value?: string | null }[] | null | undefined;

const readHandles = (metafields: Metafields, key: string): string[] | undefined =>
  parseJSON(metafields?.find((metafield) => metafield.key === key)?.value, isStringArray, {
    ignoreError: true,
  });

/** Returns the member's special programs, in the member's own order. */
const findMemberPrograms = (programs: readonly SpecialProgramRecord[], handles: readonly string[] = []) =>
  handles.flatMap((handle) => programs.find((program) => program.handle === handle) ?? []);

/** Returns the member's points, tier and special programs, with their colors and images. */
export function useTierInfo() {
  const { data: metafields } = useCustomerMetafieldsQuery();
  const { data: membership } = useVoskCustomerQuery();
  const { data: programPages } = useDefinedPagedQuery(specialProgramsQuery());
  const { data: tierPages } = useDefinedPagedQuery(loyaltyTiersQuery());
  const card = useSelectedLoyaltyCardState();
  const { iconSecondary } = usePalette();

  const customerTiers = readHandles(metafields, 'customer_tiers');
  const customerSpecialPrograms = readHandles(metafields, 'customer_special_programs');
  const specialPrograms: SpecialProgramRecord[] = readMetaobjects(programPages);
  const tiers: TierRecord[] = readMetaobjects(tierPages);
  const tier = getLoyaltyTier(membership, tiers);
  const { currentTier } = tier;
  const memberSince = membership?.loyaltyProgramEnrolledAt;
  return {
    ...tier,
    /** The handles of the tiers that the member has reached. */
    customerTiers,
    customerSpecialPrograms,
    specialPrograms,
    isBlackTier: currentTier?.handle === tierHandles.black,
    memberSinceYear: memberSince ? toDate(memberSince).getFullYear() : undefined,
    rulesAndPrivilegesURL: getRulesUrl(
      currentTier,
      findMemberPrograms(specialPrograms, customerSpecialPrograms),
    ),
    tierBackground: getTierBackground(currentTier, customerSpecialPrograms),
    ...getTierColors(card, currentTier, iconSecondary),
    nibbetCardConfig: getPunchCardStyle(currentTier),
  };
}

export type TierInfo = ReturnType<typeof useTierInfo>;
