import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { cleanOutQuery } from '@/backend/loyalty/queries/accessOffers';
import { initialAccessOffersQuery, loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Added to the punch card's offset within the tab, to get the scroll position. */
const TAB_OFFSET = 360;
const DELAY_MS = 500;

/** Scrolls to the punch card once the sections above it have loaded and can no longer move it. */
export function useScrollToPunchCard(scrollRef: RefObject<ScrollView | null>) {
  const punchCardRef = useRef<View>(null);
  const [isRequested, setRequested] = useState(false);
  const { data, refetch } = useDefinedQuery(loyaltyTabQuery());
  const { isLoading: areOffersLoading } = useDefinedQuery(initialAccessOffersQuery(), {
    enabled: isRequested,
  });
  const { isLoading: isCleanOutLoading } = useDefinedPagedQuery(cleanOutQuery({ group: ACCESS_GROUP.Live }), {
    enabled: isRequested,
  });
  const isFocused = useIsFocused();
  const isLoaded =
    !areOffersLoading && !isCleanOutLoading && data?.customerExtra?.activePunchCard !== undefined;
  const isReady = isRequested && isFocused && isLoaded;

  const scrollToPunchCard = useEffectEvent(async () => {
    refetch().catch(logError);
    await delay(DELAY_MS);
    punchCardRef.current?.measure((_x, y) => {
      if (y) scrollRef.current?.scrollTo({ x: 0, y: y + TAB_OFFSET });
      else scrollRef.current?.scrollToEnd();
      setRequested(false);
    });
  });
  useEffect(() => {
    if (isReady) scrollToPunchCard().catch(logError);
  }, [isReady]);
  return { punchCardRef, showPunchCard: () => setRequested(true) };
}
