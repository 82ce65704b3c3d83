import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { TabBar } from '@/components/ui/TabBar/TabBar';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { MemberList } from '@/screens/id/home/MemberList';
import { createStyles, useStyles } from '@/theme/styles';
import { AccessLoyaltyCard } from './AccessLoyaltyCard';
import { AccessLoyaltyLiveCard } from './AccessLoyaltyLiveCard';
import type { AccessOffer } from './accessOffer';

/** Which offers of a kind are listed; the choice belongs to the screen around the list. */
export type AccessGroupChoice = { changeTab: (group: ACCESS_GROUP) => void; tab: ACCESS_GROUP };

type Props = AccessGroupChoice & {
  query: ComponentProps<typeof MemberList<AccessOffer>>['query'];
  /** Says that there are none of the group. */
  emptyText?: string;
};

const { tabs } = keys.id.loyalty.earlyAccess;

/** The offers of one kind that are open, over or used. */
export function AccessOffers({ changeTab, emptyText, query, tab }: Props) {
  const { styles } = useStyles(stylesFactory);
  const isLive = tab === ACCESS_GROUP.Live;
  const Card = isLive ? AccessLoyaltyLiveCard : AccessLoyaltyCard;
  return (
    <View style={styles.page}>
      <TabBar
        activeTab={tab}
        changeTab={changeTab}
        containerStyle={styles.tabs}
        inactiveTextStyle={styles.inactive}
        tabItems={[
          { tab: ACCESS_GROUP.Live, title: i18n.string(tabs.live) },
          { tab: ACCESS_GROUP.Expired, title: i18n.string(tabs.expired) },
          { tab: ACCESS_GROUP.Redeemed, title: i18n.string(tabs.redeemed) },
        ]}
        textStyle={styles.tab}
        textType="base-xl"
      />
      <MemberList emptyText={emptyText} query={query}>
        {(offers) => (
          <View style={isLive ? undefined : styles.list}>
            {offers.map((offer) => (
              <Card accessOffer={offer} key={offer.id} />
            ))}
          </View>
        )}
      </MemberList>
    </View>
  );
}

const stylesFactory = createStyles({
  page: { gap: 20, paddingVertical: 20 },
  tabs: { columnGap: 16, paddingHorizontal: 20 },
  tab: { letterSpacing: 1.5, textTransform: 'uppercase' },
  inactive: { opacity: 0.3 },
  list: { gap: 16, marginHorizontal: 20 },
});
