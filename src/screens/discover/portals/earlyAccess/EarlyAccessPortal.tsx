import { useState } from 'react';
import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { TryAgain } from '@/navigation/page/TryAgain';
import { analytics } from '@/reports/analytics/analytics';
import { AccessTabs } from '@/screens/id/access/AccessTabs';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { PortalSection } from '../PortalSection';
import { EarlyAccessOffers } from './EarlyAccessOffers';

const strings = keys.id.loyalty.earlyAccess;

/** The member's early-access offers. */
export default function EarlyAccessPortal() {
  const [group, setGroup] = useState<ACCESS_GROUP>(ACCESS_GROUP.Live);
  const live = useDefinedPagedQuery(earlyAccessQuery({ group: ACCESS_GROUP.Live }));
  const selected = useDefinedPagedQuery(earlyAccessQuery({ group }));
  const offers = infiniteDataToData(selected.data, getNodes) ?? [];
  // The shopper is a guest, or the offers could not be loaded. An error is shown only for a group that was selected by
  // a press.
  if (!live.data && !live.isLoading) return null;
  const changeTab = (tab: ACCESS_GROUP) => {
    setGroup(tab);
    analytics.screen.logTarvikEvent({ eventType: `for_you_early_access_tapped_${tab.toLowerCase()}` });
  };
  return (
    <PortalSection subtitle={i18n.string(strings.description)} title={i18n.string(strings.title)}>
      <AccessTabs changeTab={changeTab} tab={group} />
      <QueryContent
        failed={(retry) => <TryAgain onPress={retry} />}
        loading={<LoadingScreen height={360} />}
        query={selected}
      >
        {() => <EarlyAccessOffers changeTab={changeTab} offers={offers} tab={group} />}
      </QueryContent>
    </PortalSection>
  );
}
