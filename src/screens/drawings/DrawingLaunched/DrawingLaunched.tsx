import { useEffect } from 'react';
import { drawingQuery } from '@/backend/drawings/queries';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { dismissAllModals } from '@/navigation/modals/showModal';
import { DrawingLaunchedHeader } from '@/navigation/page/DrawingLaunchedHeader';
import { QueryContent } from '@/navigation/page/QueryContent';
import { DrawingsSignIn } from '@/screens/drawings/DrawingsSignIn';
import { useEntryPrefetch } from '@/screens/drawings/useEntry';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { DrawingLaunchedComponent } from './DrawingLaunchedComponent';
import { useRefetchAfterPhaseChange } from './drawingPhase';

/** The page of a drawing, where members enter it. */
export default function DrawingLaunched({ params: { drawingId } }: { params: { drawingId: string } }) {
  const query = useDefinedQuery(drawingQuery(drawingId));
  useEntryPrefetch();
  const product = query.data?.product;
  useRefetchAfterPhaseChange(query, query.data ? [query.data] : []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: open modals would show the previous product.
  useEffect(dismissAllModals, [drawingId, product]);

  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      {!product && <DrawingLaunchedHeader />}
      <MembersOnly guest={<DrawingsSignIn />}>
        <QueryContent loading={<LoadingScreen height={264} />} query={query}>
          {(drawing) => <DrawingLaunchedComponent drawing={drawing} key={drawingId} />}
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}
