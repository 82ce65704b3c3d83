import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { drawingsQuery, myDrawingsQuery } from '@/backend/drawings/queries';
import { IconButton } from '@/components/ui/IconButton';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { useRefresh } from '@/components/ui/ScrollView/useRefresh';
import { TabBar } from '@/components/ui/TabBar';
import { useThrottledRefresh } from '@/components/ui/useMinimumInterval/useThrottledRefresh';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { i18n, keys } from '@/i18n/i18n';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { showModal } from '@/navigation/modals/showModal';
import { waitForModalHostToClose } from '@/navigation/modals/waitForModalHostToClose';
import { getRootState } from '@/navigation/navigationRef';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { useHasBeenFocused } from '@/navigation/useHasBeenFocused';
import { DrawingsSignIn } from '@/screens/drawings/DrawingsSignIn';
import { FTUEDrawingModal } from '@/screens/drawings/guide/FTUEDrawingModal';
import { useEntryPrefetch } from '@/screens/drawings/useEntry';
import { DrawingSelectedModal } from '@/screens/drawings/winner/DrawingSelectedModal';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { assetsImages } from '@/theme/images/assetsImages';
import { DrawingLive } from './DrawingLive';
import { MyDrawings } from './MyDrawings';

const MIN_REFRESH_INTERVAL_MS = 30 * ONE_SECOND_IN_MS;

const tabs = ['live', 'my-drawings'] as const;
type Tab = (typeof tabs)[number];

const isTab = (value: unknown): value is Tab => tabs.some((tab) => tab === value);

/** Opens the guide to drawings at a member's first visit. Returns whether the guide has been shown. */
function useFirstVisitGuide(): boolean {
  const isFocused = useIsFocused();
  const [isDone, setDone] = useState(false);
  const showGuideOnce = useEffectEvent(async () => {
    if ((await getStorageValue(AsyncStorageKeys.DrawingFTUE)) !== 'accepted') {
      await waitForModalHostToClose();
      // If something else is visible, such as the confirmation of an entry, the guide waits for the next visit.
      if (getLeafRoute(getRootState())?.name !== 'DrawingsHome') return;
      setStorageValue(AsyncStorageKeys.DrawingFTUE, 'accepted').catch(logError);
      await showModal(FTUEDrawingModal);
    }
    setDone(true);
  });
  useEffect(() => {
    if (isFocused) showGuideOnce().catch(logError);
  }, [isFocused]);
  return isDone;
}

/** The first screen of the Drawings tab. */
export default function Drawings({ params }: { params: { initialStep?: unknown } }) {
  const hasBeenSeen = useHasBeenFocused();
  const signIn = (
    <ScreenWrapper scroll={false}>
      <DrawingsSignIn />
    </ScreenWrapper>
  );
  return <MembersOnly guest={signIn}>{hasBeenSeen && <DrawingsComponent {...params} />}</MembersOnly>;
}

function DrawingsComponent({ initialStep }: { initialStep?: unknown }) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { scrollRef } = useTabScrollToTop<FlatList>();
  const [activeTab, setActiveTab] = useState<Tab>(isTab(initialStep) ? initialStep : 'live');
  const [hasReachedEnd, setReachedEnd] = useState(false);
  const hasSeenGuide = useFirstVisitGuide();
  useEntryPrefetch();

  useEffect(() => {
    if (!initialStep) return;
    if (isTab(initialStep)) setActiveTab(initialStep);
    // The same link may be opened again.
    navigation.setParams({ initialStep: undefined });
  }, [initialStep, navigation]);

  const isLive = activeTab === 'live';
  const live = useDefinedPagedQuery(drawingsQuery({ drawingType: 'live' }), { enabled: isLive });
  // Refetched each time it opens, since members return to see whether they have won.
  const mine = useDefinedPagedQuery(myDrawingsQuery(), { enabled: !isLive, staleTime: 0 });
  const isEmpty = live.isSuccess && !live.data?.pages.some((page) => page?.drawings.edges?.length);
  // Closed drawings load only when the shopper reaches the end of the live ones.
  const closed = useDefinedPagedQuery(drawingsQuery({ drawingType: 'closed' }), {
    enabled: isLive && (isEmpty || hasReachedEnd),
  });

  const showMore = () => {
    if (!isLive) return;
    if (live.isSuccess) setReachedEnd(true);
    if (live.hasNextPage && !live.isFetchingNextPage) live.fetchNextPage().catch(logError);
  };
  const reload = useThrottledRefresh(
    () => Promise.all(isLive ? [closed.reload(), live.reload()] : [mine.reload()]),
    MIN_REFRESH_INTERVAL_MS,
  );
  const { isRefreshing, refresh } = useRefresh(reload);

  const page = (
    <>
      <View style={styles.header}>
        <Image resizeMode="contain" source={assetsImages.logo} style={styles.logo} />
        <IconButton
          label={i18n.string(keys.accessibility.tooltip)}
          onPress={() => void showModal(FTUEDrawingModal).catch(logError)}
          style={styles.question}
        >
          <Image source={assetsImages.drawing.question} style={styles.icon} />
        </IconButton>
      </View>
      <TabBar
        activeTab={activeTab}
        changeTab={setActiveTab}
        containerStyle={styles.tabs}
        tabItems={[
          { tab: 'live', title: i18n.string(keys.drawing.tabs.live) },
          { tab: 'my-drawings', title: i18n.string(keys.drawing.tabs.myDrawings) },
        ]}
      />
      {isLive ? (
        <DrawingLive closed={closed} live={live} />
      ) : (
        <>
          {hasSeenGuide && <DrawingSelectedModal />}
          <MyDrawings drawings={mine} toLiveTab={() => setActiveTab('live')} />
        </>
      )}
    </>
  );
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      {/* A list, since a scroll view doesn't report its end. */}
      <FlatList
        data={ONE_ROW}
        onEndReached={showMore}
        onEndReachedThreshold={0.2}
        ref={scrollRef}
        refreshControl={<ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
        renderItem={() => page}
      />
    </ScreenWrapper>
  );
}

const ONE_ROW = [{ key: 'page' }];

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    height: 64,
    justifyContent: 'center',
    marginHorizontal: 26,
    paddingBottom: 20,
    paddingTop: 8,
  },
  logo: { height: 31, width: 72 },
  question: { position: 'absolute', right: 0, top: 14 },
  icon: { height: 18, width: 18 },
  tabs: { justifyContent: 'center', marginBottom: 16 },
});
