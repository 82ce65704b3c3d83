import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ShowMoreList } from '@/screens/id/MemberPage/ShowMoreList';
import { createStyles, useStyles } from '@/theme/styles';
import { AccessLoyaltyLiveCard } from './AccessLoyaltyLiveCard';
import { AccessTabs, type AccessTabsProps } from './AccessTabs';
import { type AccessOffer, getAccessPath } from './accessOffer';

type Props = AccessTabsProps & {
  query: ComponentProps<typeof ShowMoreList<AccessOffer>>['query'];
  /** The i18n key of the message for a group without offers. */
  emptyMessageKey: string;
};

/** The member's access offers of one type, in three groups: open, expired and redeemed. */
export function AccessOffers({ changeTab, emptyMessageKey, query, tab }: Props) {
  const { styles } = useStyles(stylesFactory);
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

/** The small card of an expired or redeemed access offer. */
function AccessLoyaltyCard({ accessOffer }: { accessOffer: AccessOffer }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const { createdAt, offer } = accessOffer;
  const path = getAccessPath(accessOffer);
  const date = formatTime(createdAt, useAppTimezone(), 'MMMM D, YYYY');
  return (
    <Pressable
      accessibilityLabel={offer?.title ?? undefined}
      accessibilityRole="imagebutton"
      activeOpacity={0.8}
      details={[date]}
      disabled={!path}
      onPress={() => path && open(path)}
      style={styles.card}
    >
      <View style={styles.textContainer}>
        {offer?.title && (
          <Text color={palette.textButtonLabelPrimary} type="georgia-md">
            {offer.title}
          </Text>
        )}
        {date && (
          <Text color={palette.textSecondary} style={styles.date} type="proxima-xs">
            {date}
          </Text>
        )}
      </View>
      <MediaComponent imageWidth={IMAGE_SIZE} style={styles.image} url={offer?.imageUrl ?? undefined} />
    </Pressable>
  );
}

const IMAGE_SIZE = 152;

const stylesFactory = createStyles(({ black }) => ({
  page: { gap: 20, paddingVertical: 20 },
  tabs: { paddingHorizontal: 20 },
  offers: { gap: 20 },
  list: { gap: 16, marginHorizontal: 20 },
  card: { backgroundColor: black, borderRadius: 12, flexDirection: 'row', gap: 12, padding: 12 },
  textContainer: { flex: 1 },
  date: { marginTop: 'auto' },
  image: { borderRadius: 12, height: IMAGE_SIZE, overflow: 'hidden', width: IMAGE_SIZE },
}));
