import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { ShowMoreList } from '@/screens/id/MemberPage/ShowMoreList';
import { AccessLoyaltyCard } from './AccessLoyaltyCard';
import { AccessLoyaltyLiveCard } from './AccessLoyaltyLiveCard';
import { AccessTabs, type AccessTabsProps } from './AccessTabs';
import type { AccessOffer } from './accessOffer';

type Props = AccessTabsProps & {
  query: ComponentProps<typeof ShowMoreList<AccessOffer>>['query'];
  /** The i18n key of the message for a group without offers. */
  emptyMessageKey: string;
};

/** The member's access offers of one type, in three groups: open, expired and redeemed. */
export function AccessOffers({ changeTab, emptyMessageKey, query, tab }: Props) {
  const isLive = tab === ACCESS_GROUP.Live;
  const Card = isLive ? AccessLoyaltyLiveCard : AccessLoyaltyCard;
  return (
    <View style={styles.page}>
      <View style={styles.tabs}>
        <AccessTabs changeTab={changeTab} tab={tab} />
      </View>
      <ShowMoreList emptyMessageKey={emptyMessageKey} query={query} style={styles.offers}>
        {(offers) => (
          <View style={isLive ? undefined : styles.list}>
            {offers.map((offer) => (
              <Card accessOffer={offer} key={offer.id} />
            ))}
          </View>
        )}
      </ShowMoreList>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingVertical: 20 },
  tabs: { paddingHorizontal: 20 },
  offers: { gap: 20 },
  list: { gap: 16, marginHorizontal: 20 },
});
