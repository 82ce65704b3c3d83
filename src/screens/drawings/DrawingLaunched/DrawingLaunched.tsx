import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { drawingQuery } from '@/backend/drawings/queries';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useModals } from '@/navigation/modals';
import { DrawingLaunchedHeader } from '@/navigation/page/DrawingLaunchedHeader/DrawingLaunchedHeader';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { DrawingsSignInPanel } from '@/screens/drawings/panels/DrawingsSignIn';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { useIsLoggedIn } from '@/state/query/useIsLoggedIn';
import { accountLoadingSelector } from '@/state/selectors/account';
import { DrawingDetailsProvider } from './DrawingDetailsContext';
import { DrawingLaunchedComponent } from './DrawingLaunchedComponent';
import { isShownDrawing } from './shownDrawing';

/** One drawing, and how to enter it. */
export default function DrawingLaunched({ params: { drawingId } }: { params: { drawingId: string } }) {
  const { data: drawing, isFetched, isFetching, refetch } = useDefinedQuery(drawingQuery(drawingId));
  const isLoggedIn = useIsLoggedIn();
  const isAccountLoading = useSelector(accountLoadingSelector);
  const { dismissAllModals } = useModals();
  const product = drawing?.product;

  // biome-ignore lint/correctness/useExhaustiveDependencies: what lies over a drawing shows its product as it was.
  useEffect(dismissAllModals, [drawingId, product]);

  /** In place of a drawing. */
  const getContent = () => {
    if (!isLoggedIn && !isAccountLoading) return <DrawingsSignInPanel />;
    // A drawing that there is not fails, too: the way on is the same.
    if (!isFetched) return <LoadingScreen height={264} />;
    return <Error503 hideHeader loading={isFetching} onRetryPress={() => refetch({ throwOnError: true })} />;
  };
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.drawingLaunched)} wrapInSafeArea>
      {isShownDrawing(drawing) ? (
        <DrawingDetailsProvider drawing={drawing} key={drawingId}>
          <DrawingLaunchedComponent drawing={drawing} />
        </DrawingDetailsProvider>
      ) : (
        <>
          <DrawingLaunchedHeader />
          {getContent()}
        </>
      )}
    </ScreenWrapper>
  );
}
