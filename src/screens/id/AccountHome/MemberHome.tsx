import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { g } from '@/core/guards/g';
import { i18n, keys } from '@/i18n/i18n';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { useSystemBack } from '@/navigation/useSystemBack';
import type { ActivityFilter } from '@/records/loyalty/activities';
import { AchievementList } from '@/screens/id/Achievements/Achievements';
import { ID_HEADER_HEIGHT, IDHeader } from '@/screens/id/card/IDHeader';
import { EarlyAccessOffers } from '@/screens/id/EarlyAccess/EarlyAccess';
import { ExclusiveAccessOffers } from '@/screens/id/ExclusiveAccess/ExclusiveAccess';
import { LoyaltyHistory } from '@/screens/id/history/LoyaltyHistory';
import { IDScreenTitleBar } from '@/screens/id/IDScreenTitleBar';
import { LoyaltyComponent } from '@/screens/id/loyalty/LoyaltyComponent';
import { MomentList } from '@/screens/id/Moments/Moments';
import { SettingsComponent } from '@/screens/id/settings/SettingsComponent';
import { ID_SCREEN, ID_TAB, IDContext } from './IDContext';
import { IDTabBar } from './IDTabBar';
import { useIDRefresh } from './useIDRefresh';
import { useScrollToPunchCard } from './useScrollToPunchCard';

const isTab = g.enum(ID_TAB);

const { achievements, earlyAccess, exclusiveAccess, moments } = keys.id_v2.loyalty;

const titles = {
  [ID_SCREEN.achievements]: achievements.title,
  [ID_SCREEN.earlyaccess]: earlyAccess.title,
  [ID_SCREEN.exclusiveaccess]: exclusiveAccess.title,
  [ID_SCREEN.moments]: moments.allMoments,
};

/** Link parameters that open a part of the member's home. */
export type LinkParams = { idTab?: unknown; initialSection?: unknown };

/** The member's home: the card at the top, then the tabs or one of the lists. */
export function MemberHome({ link }: { link: LinkParams }) {
  const { safeHeight, topInset } = useScreenDimensions();
  const { scrollRef } = useTabScrollToTop<ScrollView>();
  const { punchCardRef, showPunchCard } = useScrollToPunchCard(scrollRef);
  const [activeScreen, setActiveScreen] = useState<ID_SCREEN>(ID_SCREEN.loyalty);
  const [tab, setTab] = useState<ID_TAB>(isTab(link.idTab) ? link.idTab : ID_TAB.loyalty);
  const [selectedTypes, setSelectedTypes] = useState<readonly ActivityFilter[]>([]);
  /** The activity types that the history was opened with. They take precedence over `selectedTypes`. */
  const [presetTypes, setPresetTypes] = useState<readonly ActivityFilter[]>();
  const [headerHeight, setHeaderHeight] = useState(ID_HEADER_HEIGHT);
  const { isRefreshing, refresh } = useIDRefresh(activeScreen, tab);

  const followLink = useEffectEvent(({ idTab, initialSection }: LinkParams) => {
    const opensPunchCard = initialSection === 'punchCard';
    if (opensPunchCard) showPunchCard();
    if (!isTab(idTab) && !opensPunchCard) return;
    setActiveScreen(ID_SCREEN.loyalty);
    setPresetTypes(undefined);
    setTab(isTab(idTab) ? idTab : ID_TAB.loyalty);
  });
  // Following the same link again passes a new params object, so the effect runs again.
  useEffect(() => followLink(link), [link]);

  const scrollToTop = () => scrollRef.current?.scrollTo({ x: 0, y: headerHeight });
  /** Scrolls after the next render. */
  const scrollToTopAfterRender = () => void setTimeout(scrollToTop, 0);
  const openScreen = (screen: ID_SCREEN) => {
    setActiveScreen(screen);
    scrollToTopAfterRender();
  };
  const openTab = (next: ID_TAB, types?: readonly ActivityFilter[]) => {
    setTab(next);
    setPresetTypes(types);
    scrollToTopAfterRender();
  };

  useSystemBack(useIsFocused(), () => {
    if (activeScreen !== ID_SCREEN.loyalty) openScreen(ID_SCREEN.loyalty);
    else if (tab !== ID_TAB.loyalty) openTab(ID_TAB.loyalty);
    else return false;
    return true;
  });

  return (
    <IDContext
      value={{
        activeScreen,
        activityTypes: presetTypes ?? selectedTypes,
        nibbetPunchCardRef: punchCardRef,
        scrollToTop,
        setActiveScreen: openScreen,
        setActivityTypes: (types) => {
          setSelectedTypes(types);
          setPresetTypes(undefined);
        },
        setSelectedIDTab: openTab,
      }}
    >
      <ScrollView
        contentInsetAdjustmentBehavior="never"
        overScrollMode="never"
        ref={scrollRef}
        refreshControl={<ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
        showsVerticalScrollIndicator={false}
        // Pins the tab bar once the card has scrolled away.
        stickyHeaderIndices={STICKY_HEADER_INDICES}
      >
        {/* Undoes the screen wrapper's padding for the status bar. */}
        <View style={{ marginTop: -topInset }}>
          <IDHeader onHeightChange={setHeaderHeight} />
        </View>
        {activeScreen === ID_SCREEN.loyalty ? (
          <IDTabBar selectedIDTab={tab} setSelectedIDTab={openTab} />
        ) : (
          <IDScreenTitleBar title={i18n.string(titles[activeScreen])} />
        )}
        <View style={{ minHeight: safeHeight + EXTRA_HEIGHT }}>
          <Content activeScreen={activeScreen} tab={tab} />
        </View>
      </ScrollView>
    </IDContext>
  );
}

/** The content below the member's card: a list, or the selected tab. */
function Content({ activeScreen, tab }: { activeScreen: ID_SCREEN; tab: ID_TAB }) {
  // The selected groups live here so that they survive closing a list.
  const [earlyGroup, setEarlyGroup] = useState<ACCESS_GROUP>(ACCESS_GROUP.Live);
  const [exclusiveGroup, setExclusiveGroup] = useState<ACCESS_GROUP>(ACCESS_GROUP.Live);
  switch (activeScreen) {
    case ID_SCREEN.achievements:
      return <AchievementList />;
    case ID_SCREEN.earlyaccess:
      return <EarlyAccessOffers changeTab={setEarlyGroup} tab={earlyGroup} />;
    case ID_SCREEN.exclusiveaccess:
      return <ExclusiveAccessOffers changeTab={setExclusiveGroup} tab={exclusiveGroup} />;
    case ID_SCREEN.moments:
      return <MomentList />;
  }
  if (tab === ID_TAB.history) return <LoyaltyHistory />;
  return tab === ID_TAB.settings ? <SettingsComponent /> : <LoyaltyComponent />;
}

const STICKY_HEADER_INDICES = [1];
/** Extra height that lets the bar reach the top when the content is short or the tab bar is hidden. */
const EXTRA_HEIGHT = 13;
