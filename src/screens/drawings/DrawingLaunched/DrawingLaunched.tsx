import { useEffect } from 'react';
import { drawingQuery } from '@/backend/drawings/queries';
import { Error503 } from '@/components/ui/Error503/Error503';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useModals } from '@/navigation/modals';
import { DrawingLaunchedHeader } from '@/screens/drawings/DrawingLaunchedHeader/DrawingLaunchedHeader';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { DrawingDetailsProvider } from './DrawingDetailsContext';
import { DrawingLaunchedComponent } from './DrawingLaunchedComponent';
import { isShownDrawing } from './shownDrawing';

/** One drawing, and how to enter it. */
export default function DrawingLaunched({ params: { drawingId } }: { params: { drawingId: string } }) {
  const { data: drawing, isError, isFetching, refetch } = useDefinedQuery(drawingQuery(drawingId));
  const { dismissAllModals } = useModals();

  // biome-ignore lint/correctness/useExhaustiveDependencies: what lies over a drawing tells of it as it was.
  useEffect(dismissAllModals, [drawing]);

  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.drawingLaunched)} wrapInSafeArea>
      {isShownDrawing(drawing) ? (
        <DrawingDetailsProvider drawing={drawing} key={drawingId}>
          <DrawingLaunchedComponent drawing={drawing} />
        </DrawingDetailsProvider>
      ) : (
        <>
          <DrawingLaunchedHeader />
          {isError ? (
            <Error503 hideHeader loading={isFetching} onRetryPress={() => refetch({ throwOnError: true })} />
          ) : (
            <LoadingScreen height={264} />
          )}
        </>
      )}
    </ScreenWrapper>
  );
}
