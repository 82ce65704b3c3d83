import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Error503 } from '@/components/ui/Error503/Error503';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { loyaltyOfferErrorSelector, loyaltyOfferSelector } from '@/state/selectors/loyalty';
import { getOffer } from '@/state/session/loyalty/loyalty';
import { OfferComponent } from './OfferComponent';

/** One of the member's offers, as links lead to it. */
export default function Offer({ params: { offerId } }: { params: { offerId: string } }) {
  const dispatch = useDispatch();
  const { pop } = useNavigator();
  const loaded = useSelector(loyaltyOfferSelector);
  const error = useSelector(loyaltyOfferErrorSelector);
  const offer = loaded?.id === offerId ? loaded : undefined;
  const isMissing = !offer;
  const hasNothingToShow = offer && !offer.description;

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for once; after a failure the shopper tries again.
  useEffect(() => {
    if (isMissing) getOffer(dispatch, offerId).catch(logError);
  }, [dispatch, offerId]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: goes back once.
  useEffect(() => {
    if (hasNothingToShow) pop();
  }, [hasNothingToShow]);

  if (error) return <Error503 hideHeader onRetryPress={() => getOffer(dispatch, offerId)} />;
  if (!offer) return <LoadingScreen />;
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.offer)} showTopDivider>
      <OfferComponent offer={offer} />
    </ScreenWrapper>
  );
}
