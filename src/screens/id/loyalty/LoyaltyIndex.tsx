import { content } from '@framework/env/env';
import { skipToken, useQuery } from '@tanstack/react-query';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { canReadFeature } from '@/backend/loyalty/discounts/scopes';
import { getSpecialFeature } from '@/backend/loyalty/discounts/specialFeatures';
import { initialAccessOffersQuery, loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { Loading } from '@/components/ui/Loading';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ID_SCREEN, ID_TAB, IDContext } from '@/screens/id/AccountHome/IDContext';
import { LoyaltyInfoModal } from '@/screens/web/LoyaltyInfoModal/LoyaltyInfoModal';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { LoyaltyIndexItem } from './LoyaltyIndexItem';
import { findRulesStoryId } from './rulesStory';

const strings = keys.id_v2.loyalty.index;

/** The menu at the top of the Loyalty tab. */
export function LoyaltyIndex() {
  const { setActiveScreen, setSelectedIDTab } = use(IDContext);
  const { push } = useNavigator();
  const { region = REGION.WW } = useLocale() ?? {};
  // The black tier has no rules.
  const rulesStoryId = findRulesStoryId(content.rulesStories, useTierInfo(), region);
  const { data: offers, isFetched, isLoading } = useDefinedQuery(initialAccessOffersQuery());
  const { data: loyaltyData } = useDefinedQuery(loyaltyTabQuery());
  // Read from the cache only. No screen loads the shop's own list of orders yet.
  const { data: orders } = useQuery<{ orderId: string }[]>({
    queryKey: ['shopify', 'orders'],
    queryFn: skipToken,
  });
  // During a retry the rows stay visible.
  if (isLoading && !isFetched) return <Loading containerProps={styles.loading} />;

  const orderId = orders?.[0]?.orderId;
  const hasFriendsAndFamily = canReadFeature(
    getSpecialFeature({ specialFeatures: loyaltyData?.customerExtra }, 'BUDDY').scope,
  );
  return (
    <View style={styles.list}>
      {Boolean(offers?.exclusiveAccessOffers?.edges?.length) && (
        <LoyaltyIndexItem
          handleOnPress={() => setActiveScreen(ID_SCREEN.exclusiveaccess)}
          subtitle={i18n.string(strings.shopExclusiveProduct)}
          title={i18n.string(strings.tierExclusives)}
        />
      )}
      <LoyaltyIndexItem
        handleOnPress={() => setSelectedIDTab(ID_TAB.history, ['Order'])}
        subtitle={
          orderId ? i18n.string(strings.latestOrder, { orderId }) : i18n.string(strings.viewOrdersHere)
        }
        title={i18n.string(strings.orderHistory)}
      />
      <LoyaltyIndexItem
        handleOnPress={() => void showModal(LoyaltyInfoModal).catch(logError)}
        renderInfoIcon
        subtitle={i18n.string(strings.learnMoreHere)}
        title={i18n.string(strings.loyaltyOverview)}
      />
      {rulesStoryId && (
        <LoyaltyIndexItem
          handleOnPress={() => push(`/id/discover/${rulesStoryId}`)}
          renderInfoIcon
          subtitle={i18n.string(strings.viewTierRulesHere)}
          title={i18n.string(strings.rules)}
        />
      )}
      <LoyaltyIndexItem
        handleOnPress={() => push('/id/myicons')}
        subtitle={i18n.string(strings.viewCollectedIcons)}
        title={i18n.string(strings.appIcons)}
      />
      {hasFriendsAndFamily && (
        <LoyaltyIndexItem
          handleOnPress={() => push('/account/friendsAndFamily')}
          subtitle={i18n.string(strings.manageAssociatedAccounts)}
          title={i18n.string(strings.manageFriendsAndFamily)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The height of most members' rows, so that the sections below don't move.
  loading: { height: 342, justifyContent: 'center' },
  list: { gap: 8, marginBottom: 20 },
});
