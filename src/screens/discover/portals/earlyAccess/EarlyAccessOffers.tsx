import { StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { analytics } from '@/reports/analytics/analytics';
import type { AccessTabsProps } from '@/screens/id/access/AccessTabs';
import { type AccessOffer, emptyEarlyAccessMessageKeys } from '@/screens/id/access/accessOffer';
import { EarlyAccessCard } from './EarlyAccessCard';

/** The maximum number of expired or redeemed offers. */
const MAX_OFFERS = 4;

const strings = keys.id.loyalty.earlyAccess;

type Props = AccessTabsProps & { offers: readonly AccessOffer[] };

/** The offers of a group: all open ones, or the first of the expired or redeemed ones. */
export function EarlyAccessOffers({ changeTab, offers, tab }: Props) {
  const { open } = useNavigator();
  const isLive = tab === ACCESS_GROUP.Live;
  const openAll = () => {
    analytics.screen.logTarvikEvent({ eventType: 'for_you_early_access_view_all' });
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
