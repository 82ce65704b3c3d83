import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { g } from '@/core/guards/g';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { useSystemBack } from '@/navigation/useSystemBack';
import type { ActivityFilter } from '@/records/loyalty/activities';
import { ID_HEADER_HEIGHT, IDHeader } from '@/screens/id/card/IDHeader';
import { ID_SCREEN, ID_TAB, IDContext } from '@/screens/id/home/IDContext';
import { IDContent, IDPinnedBar } from './IDContent';
import { useIDRefresh } from './useIDRefresh';
import { useScrollToPunchCard } from './useScrollToPunchCard';

const isTab = g.enum(ID_TAB);

/** Link parameters that open a part of the member's home. */
export type LinkParams = { idTab?: unknown; initialSection?: unknown };

/** The member's home: the card at the top, then the tabs or one of the lists. */
export function IDComponent({ link }: { link: LinkParams }) {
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
        <IDPinnedBar activeScreen={activeScreen} selectedIDTab={tab} setSelectedIDTab={openTab} />
        <View style={{ minHeight: safeHeight + EXTRA_HEIGHT }}>
          <IDContent activeScreen={activeScreen} selectedIDTab={tab} />
        </View>
      </ScrollView>
    </IDContext>
  );
}

const STICKY_HEADER_INDICES = [1];
/** Extra height that lets the bar reach the top when the content is short or the tab bar is hidden. */
const EXTRA_HEIGHT = 13;
