import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { logError } from '@/core/logging/console';
import { getOffer } from '@/customer/loyalty/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useIsLoggedIn } from '@/state/query/useIsLoggedIn';
import { loyaltyOfferErrorSelector, loyaltyOfferSelector } from '@/state/selectors/loyalty';
import { OfferComponent } from './OfferComponent';

/** One of the member's offers, as links lead to it. */
export default function Offer({ params: { offerId } }: { params: { offerId: string } }) {
  const dispatch = useDispatch();
  const isLoggedIn = useIsLoggedIn();
  const { pop } = useNavigator();
  const loaded = useSelector(loyaltyOfferSelector);
  const error = useSelector(loyaltyOfferErrorSelector);
  const offer = loaded?.id === offerId ? loaded : undefined;
  const hasNothingToShow = offer && !offer.description;

  const load = useEffectEvent((id: string) => {
    if (!offer) getOffer(dispatch, id).catch(logError);
  });
  const leave = useEffectEvent(pop);
  useEffect(() => {
    if (isLoggedIn) load(offerId);
  }, [isLoggedIn, offerId]);
  useEffect(() => {
    if (hasNothingToShow) leave();
  }, [hasNothingToShow]);

  if (isLoggedIn && error) return <Error503 hideHeader onRetryPress={() => getOffer(dispatch, offerId)} />;
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.offer)} showTopDivider>
      <MembersOnly>{offer ? <OfferComponent offer={offer} /> : <LoadingScreen />}</MembersOnly>
    </ScreenWrapper>
  );
}
