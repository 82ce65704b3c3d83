import { useState } from 'react';
import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { useThrottledRefresh } from '@/components/ui/useMinimumInterval/useThrottledRefresh';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { AccessOffers } from '@/screens/id/access/AccessOffers';
import type { AccessTabsProps } from '@/screens/id/access/AccessTabs';
import { emptyEarlyAccessMessageKeys } from '@/screens/id/access/accessOffer';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Collections that members can shop before other shoppers. */
export default function EarlyAccess() {
  const [group, setGroup] = useState<ACCESS_GROUP>(ACCESS_GROUP.Live);
  // Prefetches the customer's tags, which give access to the collections.
  useDefinedQuery(customerTagsQuery());
  const { reload } = useDefinedPagedQuery(earlyAccessQuery({ group }));
  const reloadAll = async () => {
    await customerTagsQuery().invalidate();
    await reload();
  };
  const refresh = useThrottledRefresh(reloadAll, 30 * ONE_SECOND_IN_MS);
  return (
    <MemberPage onRefresh={refresh} title={i18n.string(keys.id_v2.loyalty.earlyAccess.title)}>
      <EarlyAccessOffers changeTab={setGroup} tab={group} />
    </MemberPage>
  );
}

/** The member's early-access collections. */
export function EarlyAccessOffers(props: AccessTabsProps) {
  const query = useDefinedPagedQuery(earlyAccessQuery({ group: props.tab }));
  return <AccessOffers {...props} emptyMessageKey={emptyEarlyAccessMessageKeys[props.tab]} query={query} />;
}
