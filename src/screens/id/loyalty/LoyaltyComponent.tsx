import { type ComponentProps, type PropsWithChildren, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { cleanOutQuery } from '@/backend/loyalty/queries/accessOffers';
import { initialAccessOffersQuery, loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { nearestMomentsQuery } from '@/backend/loyalty/queries/moments';
import { LoyaltyCarousel } from '@/components/ui/Pager/LoyaltyCarousel';
import type { CarouselEntry, CarouselItem } from '@/components/ui/Pager/Pager';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { TryAgain } from '@/navigation/page/TryAgain';
import { ID_SCREEN, IDContext } from '@/screens/id/AccountHome/IDContext';
import { AchievementCardGrid } from '@/screens/id/Achievements/AchievementCardGrid';
import { AccessLoyaltyLiveCard, FULL_WIDTH_CARD_RATIO } from '@/screens/id/access/AccessLoyaltyLiveCard';
import type { AccessOffer } from '@/screens/id/access/accessOffer';
import { MomentCard, type MomentFields } from '@/screens/id/Moments/MomentCard';
import { NibbetPunchCard } from '@/screens/id/punchCard/NibbetPunchCard';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { LoyaltyIndex } from './LoyaltyIndex';
import { LoyaltySectionHeader } from './LoyaltySectionHeader';

const strings = keys.id_v2.loyalty;

const renderOffer = ({ item }: CarouselEntry<AccessOffer>) => <AccessLoyaltyLiveCard accessOffer={item} />;

/** Only the video of the visible moment plays. */
const renderMoment = ({ isShown, item }: CarouselEntry<MomentFields>) => (
  <MomentCard moment={item} paused={!isShown} />
);

/** The Loyalty tab of the member's home: the menu, achievements, offers, moments and the punch card. */
export function LoyaltyComponent() {
  const { nibbetPunchCardRef, setActiveScreen } = use(IDContext);
  const { data: accessOffers } = useDefinedQuery(initialAccessOffersQuery());
  const { data: loyaltyData } = useDefinedQuery(loyaltyTabQuery());
  const { data: moments } = useDefinedQuery(nearestMomentsQuery(), { enabled: loyaltyData !== undefined });
  const achievements = getNodes(loyaltyData?.achievements);
  return (
    <View style={styles.page}>
      <LoyaltySectionHeader title={i18n.string(strings.index.title)} />
      <LoyaltyIndex />
      <SectionsError />
      {achievements.length > 0 && (
        <Section
          handleShowMorePress={() => setActiveScreen(ID_SCREEN.achievements)}
          title={i18n.string(strings.achievements.loyaltyTitle)}
        >
          <AchievementCardGrid achievements={achievements} />
        </Section>
      )}
      <CarouselSection
        data={getNodes<AccessOffer>(accessOffers?.earlyAccessOffers)}
        handleShowMorePress={() => setActiveScreen(ID_SCREEN.earlyaccess)}
        renderItem={renderOffer}
        title={i18n.string(strings.earlyAccess.title)}
      />
      <CarouselSection
        data={getNodes<AccessOffer>(accessOffers?.exclusiveAccessOffers)}
        handleShowMorePress={() => setActiveScreen(ID_SCREEN.exclusiveaccess)}
        renderItem={renderOffer}
        title={i18n.string(strings.exclusiveAccess.title)}
      />
      <CleanOutSection />
      <CarouselSection
        data={getNodes(moments)}
        handleShowMorePress={() => setActiveScreen(ID_SCREEN.moments)}
        renderItem={renderMoment}
        title={i18n.string(strings.moments.title)}
      />
      {loyaltyData?.customerExtra?.activePunchCard && (
        <View ref={nibbetPunchCardRef} style={styles.punchCard}>
          <Section title={i18n.string(strings.nibbet.title)}>
            <NibbetPunchCard />
          </Section>
        </View>
      )}
    </View>
  );
}

const Section = ({ children, ...header }: PropsWithChildren<ComponentProps<typeof LoyaltySectionHeader>>) => (
  <View style={styles.section}>
    <LoyaltySectionHeader {...header} />
    {children}
  </View>
);

/** End-of-season offers. No other screen lists them, so swiping to the end loads more. */
function CleanOutSection() {
  const { data, fetchNextPage, hasNextPage } = useDefinedPagedQuery(
    cleanOutQuery({ group: ACCESS_GROUP.Live }),
  );
  return (
    <CarouselSection
      data={infiniteDataToData(data, getNodes) ?? []}
      onEndReached={() => hasNextPage && void fetchNextPage()}
      renderItem={renderOffer}
      title={i18n.string(strings.cleanOut.title)}
    />
  );
}

/** Shows "Retry" for sections that failed to load. Without the member's record, the points row has that button. */
function SectionsError() {
  const { data: membership } = useVoskCustomerQuery();
  const accessOffers = useDefinedQuery(initialAccessOffersQuery());
  const loyaltyData = useDefinedQuery(loyaltyTabQuery());
  const cleanOut = useDefinedPagedQuery(cleanOutQuery({ group: ACCESS_GROUP.Live }));
  const failedQueries = [accessOffers, loyaltyData, cleanOut].filter(({ data, isError }) => isError && !data);
  if (!membership || failedQueries.length === 0) return null;
  return (
    <View style={styles.section}>
      <TryAgain onPress={() => Promise.all(failedQueries.map(({ refetch }) => refetch()))} />
    </View>
  );
}

type CarouselProps<T extends CarouselItem> = ComponentProps<typeof LoyaltySectionHeader> & {
  data: readonly T[];
  onEndReached?: () => void;
  renderItem: ComponentProps<typeof LoyaltyCarousel<T>>['renderCarouselItem'];
};

/** A section with a carousel of full-width cards. Renders nothing without data. */
function CarouselSection<T extends CarouselItem>({
  data,
  onEndReached,
  renderItem,
  ...header
}: CarouselProps<T>) {
  const { screenWidth } = useScreenDimensions();
  if (data.length === 0) return null;
  return (
    <Section {...header}>
      <LoyaltyCarousel
        data={data}
        height={screenWidth / FULL_WIDTH_CARD_RATIO}
        onEndReached={onEndReached}
        renderCarouselItem={renderItem}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 40, paddingHorizontal: 20, paddingTop: 20 },
  section: { marginBottom: 40 },
  punchCard: { marginBottom: 20 },
});
