import { onSystemBack } from '@platform/systemBack';
import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { enumGuard } from '@/core/guards/flat';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { ID_HEADER_HEIGHT, IDHeader, INFO_HEIGHT } from '@/screens/id/card/IDHeader';
import { type ActivityFilters, ID_SCREEN, ID_TAB, IDContext } from '@/screens/id/home/IDContext';
import { IDContent, IDPinnedBar } from './IDContent';
import { useIDRefresh } from './useIDRefresh';
import { usePunchCardJump } from './usePunchCardJump';

const isTab = enumGuard(ID_TAB);

type Props = { idTab?: unknown; initialSection?: unknown };

/** The member's home: the card above, and below it the tabs or one of the lists. */
export function IDComponent({ idTab, initialSection }: Props) {
  const { safeHeight, topInset } = useScreenDimensions();
  const { showInfo } = useTierInfo();
  const { scrollRef } = useTabScrollToTop<ScrollView>();
  const { punchCardRef, showPunchCard } = usePunchCardJump(scrollRef);
  const [activeScreen, setActiveScreen] = useState<ID_SCREEN>(ID_SCREEN.loyalty);
  const [tab, setTab] = useState<ID_TAB>(isTab(idTab) ? idTab : ID_TAB.loyalty);
  const [filters, setFilters] = useState<ActivityFilters>();
  const { isRefreshing, refresh } = useIDRefresh(activeScreen, tab);

  const { setParams } = useNavigation<NavigationProp<ParamListBase>>();
  const followLink = useEffectEvent(() => {
    const isToPunchCard = initialSection === 'punchCard';
    if (isTab(idTab) || isToPunchCard) {
      setActiveScreen(ID_SCREEN.loyalty);
      setTab(isTab(idTab) ? idTab : ID_TAB.loyalty);
    }
    if (isToPunchCard) showPunchCard();
    // The same link may lead here again.
    setParams({ idTab: undefined, initialSection: undefined });
  });
  useEffect(() => {
    if (idTab || initialSection) followLink();
  }, [idTab, initialSection]);

  const scrollToOffset = (y: number) => scrollRef.current?.scrollTo({ x: 0, y });
  const scrollToTop = () => scrollToOffset(showInfo ? ID_HEADER_HEIGHT : ID_HEADER_HEIGHT - INFO_HEIGHT);
  /** What has changed is drawn first. */
  const thenScrollToTop = () => void setTimeout(scrollToTop, 0);
  const openScreen = (screen: ID_SCREEN) => {
    setActiveScreen(screen);
    thenScrollToTop();
  };
  const openTab = (next: ID_TAB) => {
    setTab(next);
    thenScrollToTop();
  };

  const isFocused = useIsFocused();
  const goBack = useEffectEvent(() => {
    if (activeScreen !== ID_SCREEN.loyalty) openScreen(ID_SCREEN.loyalty);
    else if (tab !== ID_TAB.loyalty) openTab(ID_TAB.loyalty);
    else return false;
    return true;
  });
  useEffect(() => (isFocused ? onSystemBack(() => goBack()) : undefined), [isFocused]);

  return (
    <IDContext
      value={{
        activeScreen,
        nibbetPunchCardRef: punchCardRef,
        scrollToOffset,
        scrollToTop,
        selectedActivityFilters: filters,
        setActiveScreen: openScreen,
        setSelectedActivityFilters: setFilters,
        setSelectedIDTab: openTab,
      }}
    >
      <ScrollView
        contentInsetAdjustmentBehavior="never"
        overScrollMode="never"
        ref={scrollRef}
        refreshControl={<ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
        showsVerticalScrollIndicator={false}
        // The bar stays at the top once the card has scrolled away.
        stickyHeaderIndices={PINNED}
      >
        {/* The screen's frame has kept the device's status bar free. */}
        <View style={{ marginTop: -topInset }}>
          <IDHeader />
        </View>
        <IDPinnedBar activeScreen={activeScreen} selectedIDTab={tab} setSelectedIDTab={openTab} />
        <View style={{ minHeight: safeHeight + SPARE }}>
          <IDContent activeScreen={activeScreen} selectedIDTab={tab} />
        </View>
      </ScrollView>
    </IDContext>
  );
}

const PINNED = [1];
/** With it the bar reaches the top above the shortest content, also while the app's own tab bar is away. */
const SPARE = 13;
