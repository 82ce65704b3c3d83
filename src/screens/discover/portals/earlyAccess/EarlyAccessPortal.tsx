import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Text } from '@/components/ui/Text/Text';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { TryAgain } from '@/navigation/page/TryAgain';
import { sendAnalyticsEvent } from '@/reports/analytics/events';
import { AccessTabs, type AccessTabsProps } from '@/screens/id/access/AccessTabs';
import { type AccessOffer, emptyEarlyAccessMessageKeys } from '@/screens/id/access/accessOffer';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { PortalSection } from '../PortalSection';
import { EarlyAccessCard } from './EarlyAccessCard';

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
    sendAnalyticsEvent({ eventType: `for_you_early_access_tapped_${tab.toLowerCase()}` });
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

/** The maximum number of expired or redeemed offers. */
const MAX_OFFERS = 4;

type Props = AccessTabsProps & { offers: readonly AccessOffer[] };

/** The offers of a group: all open ones, or the first of the expired or redeemed ones. */
function EarlyAccessOffers({ changeTab, offers, tab }: Props) {
  const { open } = useNavigator();
  const isLive = tab === ACCESS_GROUP.Live;
  const openAll = () => {
    sendAnalyticsEvent({ eventType: 'for_you_early_access_view_all' });
    open('/id/earlyAccess');
  };
  if (!offers.length) {
    return (
      <View style={styles.empty}>
        <Text textAlign="center">{i18n.string(emptyEarlyAccessMessageKeys[tab])}</Text>
        {isLive && (
          <CTAButton
            handleOnPress={() => changeTab(ACCESS_GROUP.Redeemed)}
            text={i18n.string(strings.viewRedeemed)}
          />
        )}
      </View>
    );
  }
  return (
    <View style={isLive ? styles.large : styles.list}>
      {(isLive ? offers : offers.slice(0, MAX_OFFERS)).map((offer) => (
        <EarlyAccessCard isLarge={isLive} key={offer.id} offer={offer} />
      ))}
      {!isLive && offers.length > MAX_OFFERS && (
        <CTAButton handleOnPress={openAll} style={styles.more} text={i18n.string(keys.forYou.viewMore)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { gap: 24, paddingTop: 32 },
  large: { gap: 32, paddingTop: 20 },
  list: { paddingTop: 20 },
  more: { marginTop: 20 },
});
