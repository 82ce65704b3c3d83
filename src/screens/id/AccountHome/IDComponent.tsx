import { onSystemBack } from '@platform/systemBack';
import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { initialLoyalty2Query } from '@/backend/loyalty/queries/startUp';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { enumGuard } from '@/core/guards/flat';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { ID_HEADER_HEIGHT, IDHeader, INFO_HEIGHT } from '@/screens/id/card/IDHeader';
import { type ActivityFilters, ID_SCREEN, ID_TAB, IDContext } from '@/screens/id/home/IDContext';
import { useWaitForValueOnAppear } from '@/screens/id/home/useWaitForValueOnAppear';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { createStyles, useStyles } from '@/theme/styles';
import { IDContent, IDPinnedBar } from './IDContent';
import { useIDRefresh } from './useIDRefresh';

const isTab = enumGuard(ID_TAB);

/** What stands between the punch card's place in its tab and the top of the window. */
const PUNCH_CARD_OFFSET = 360;
const PUNCH_CARD_DELAY_MS = 500;

type Props = { idTab?: unknown; initialSection?: unknown };

/** The member's home: the card above, and below it the tabs or one of the lists. */
export function IDComponent({ idTab, initialSection }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { topInset, visibleHeight } = useScreenDimensions();
  const { showInfo } = useTierInfo();
  const { scrollRef } = useTabScrollToTop<ScrollView>();
  const nibbetPunchCardRef = useRef<View>(null);
  const [activeScreen, setActiveScreen] = useState<ID_SCREEN>(ID_SCREEN.loyalty);
  const [tab, setTab] = useState<ID_TAB>(isTab(idTab) ? idTab : ID_TAB.loyalty);
  const [filters, setFilters] = useState<ActivityFilters>();
  const [isPunchCardDue, setPunchCardDue] = useState(initialSection === 'punchCard');
  const { isRefreshing, refresh } = useIDRefresh(activeScreen, tab);

  const { setParams } = useNavigation<NavigationProp<ParamListBase>>();
  const followLink = useEffectEvent(() => {
    const isToPunchCard = initialSection === 'punchCard';
    if (isTab(idTab) || isToPunchCard) {
      setActiveScreen(ID_SCREEN.loyalty);
      setTab(isTab(idTab) ? idTab : ID_TAB.loyalty);
    }
    if (isToPunchCard) setPunchCardDue(true);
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

  const { data: start, refetch } = useDefinedQuery(initialLoyalty2Query());
  const showPunchCard = async () => {
    refetch().catch(logError);
    await delay(PUNCH_CARD_DELAY_MS);
    nibbetPunchCardRef.current?.measure((_x, y) => {
      if (y) scrollToOffset(y + PUNCH_CARD_OFFSET);
      else scrollRef.current?.scrollToEnd();
      setPunchCardDue(false);
    });
  };
  const punchCard = isPunchCardDue ? start?.customerExtra?.activePunchCard : undefined;
  useWaitForValueOnAppear(() => showPunchCard().catch(logError), punchCard);

  return (
    <IDContext
      value={{
        activeScreen,
        nibbetPunchCardRef,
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
        refreshControl={
          <ThemedRefreshControl onRefresh={refresh} progressViewOffset={topInset} refreshing={isRefreshing} />
        }
        showsVerticalScrollIndicator={false}
        // The bar stays at the top once the card has scrolled away.
        stickyHeaderIndices={PINNED}
      >
        <View style={{ marginBottom: -topInset, zIndex: 1 }}>
          <IDHeader />
        </View>
        <View style={[styles.bar, { paddingTop: topInset }]}>
          <IDPinnedBar activeScreen={activeScreen} selectedIDTab={tab} setSelectedIDTab={openTab} />
        </View>
        <View style={{ minHeight: visibleHeight - topInset - BAR_HEIGHT }}>
          <IDContent activeScreen={activeScreen} selectedIDTab={tab} />
        </View>
      </ScrollView>
    </IDContext>
  );
}

const PINNED = [1];
/** Of the lower one of the bars that may be pinned: either reaches the top, however little stands below it. */
const BAR_HEIGHT = 42;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  bar: { backgroundColor: systemBackgroundPrimary },
}));
