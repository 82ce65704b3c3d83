import { useEffect, useEffectEvent } from 'react';
import { linkedOfferQuery } from '@/backend/loyalty/queries/offers';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { OfferContent } from './OfferContent';

/** One of the member's offers, opened by a link. */
export default function Offer({ params: { offerId } }: { params: { offerId: string } }) {
  const { pop } = useNavigator();
  const offer = useDefinedQuery(linkedOfferQuery(offerId), {
    select: (response) => response?.customerOffer ?? null,
  });
  const hasNothingToShow = offer.data && !offer.data.description;
  const leave = useEffectEvent(pop);
  useEffect(() => {
    if (hasNothingToShow) leave();
  }, [hasNothingToShow]);
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        <QueryContent query={offer}>{(data) => <OfferContent offer={data} />}</QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}
