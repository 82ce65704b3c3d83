import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { keys } from '@/i18n/i18n';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { AccessOffers } from './AccessOffers';
import type { AccessGroupChoice } from './AccessTabs';

const { noCampaigns, noExpired, noRedeemed } = keys.id.loyalty.earlyAccess;

const emptyTexts = {
  [ACCESS_GROUP.Live]: noCampaigns,
  [ACCESS_GROUP.Expired]: noExpired,
  [ACCESS_GROUP.Redeemed]: noRedeemed,
};

/** The early-access collections of the member. */
export function EarlyAccessLoyaltyComponent(choice: AccessGroupChoice) {
  const query = useDefinedPages(earlyAccessQuery({ group: choice.tab }));
  return <AccessOffers {...choice} emptyText={emptyTexts[choice.tab]} query={query} />;
}
