import { drawingsQuery, myDrawingsQuery } from '@/backend/drawings/queries';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { i18n, keys } from '@/i18n/i18n';
import { DrawingCarousel } from '@/screens/drawings/cards/DrawingCarousel';
import { MyDrawingCard } from '@/screens/drawings/cards/MyDrawingCard';
import { useRefetchAfterPhaseChange } from '@/screens/drawings/DrawingLaunched/drawingPhase';
import { getEntriesByStatus, getLoadedDrawings } from '@/screens/drawings/drawingLists';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { PortalSection } from './PortalSection';

/** The maximum time to wait for a missing list. */
const LATE_AFTER_MS = 3 * ONE_SECOND_IN_MS;

/** The drawings that the member has entered, and those that can still be entered. */
export default function DrawingsPortal() {
  const live = useDefinedPagedQuery(drawingsQuery({ drawingType: 'live' }));
  const mine = useDefinedPagedQuery(myDrawingsQuery());
  const openDrawings = getLoadedDrawings(live.data);
  useRefetchAfterPhaseChange(live, openDrawings);
  const isLate = useIsTrueFor(true, LATE_AFTER_MS);
  const entered = getEntriesByStatus(mine.data, 'REGISTERED');
  // The newest entries may all be decided, while older ones are still pending.
  useFetchAllPages(mine);
  // Both lists render together, since one that appears later would push the other down.
  if (!isLate && (live.isLoading || mine.isLoadingAllPages)) return null;
  const showMore = () => {
    if (live.hasNextPage) live.fetchNextPage().catch(logError);
  };
  return (
    <>
      {entered.length > 0 && (
        <PortalSection title={i18n.string(keys.drawing.drawingsEntered)}>
          {entered.map((drawing, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a drawing may have been entered twice.
            <MyDrawingCard discover drawing={drawing} key={`${drawing.id} ${index}`} />
          ))}
        </PortalSection>
      )}
      {openDrawings.length > 0 && (
        <PortalSection
          subtitle={i18n.string(keys.drawing.liveSubTitle)}
          title={i18n.string(keys.drawing.liveTitle)}
        >
          <DrawingCarousel
            drawings={openDrawings}
            hasMore={live.hasNextPage}
            onEndReached={showMore}
            type="live"
          />
        </PortalSection>
      )}
    </>
  );
}
