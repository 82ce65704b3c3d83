import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { logError } from '@/core/logging/console';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { getOffer } from '@/customer/loyalty/loyalty';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { loyaltyOfferErrorSelector, loyaltyOfferSelector } from '@/state/selectors/loyalty';
import { OfferComponent } from './OfferComponent';

type Props = { offerId: string };

/** One of the member's offers, opened by a link. */
export default function Offer({ params }: { params: Props }) {
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        <LinkedOffer {...params} />
      </MembersOnly>
    </ScreenWrapper>
  );
}

function LinkedOffer({ offerId }: Props) {
  const dispatch = useDispatch();
  const { pop } = useNavigator();
  const loadedOffer = useSelector(loyaltyOfferSelector);
  const failure = useSelector(loyaltyOfferErrorSelector);
  const isError = failure !== undefined;
  const data = loadedOffer && loadedOffer.id !== offerId ? undefined : loadedOffer;
  const hasNothingToShow = data && !data.description;
  const refetch = () => getOffer(dispatch, offerId);

  const load = useEffectEvent((id: string) => {
    if (!data) getOffer(dispatch, id).catch(logError);
  });
  const leave = useEffectEvent(pop);
  useEffect(() => load(offerId), [offerId]);
  useRefetchOnResume(isError, refetch, failure);
  useEffect(() => {
    if (hasNothingToShow) leave();
  }, [hasNothingToShow]);

  return (
    <QueryContent query={{ data, isError, refetch }}>
      {(offer) => <OfferComponent offer={offer} />}
    </QueryContent>
  );
}
