import { customerOfferQuery } from '@/backend/loyalty/queries/offers';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { OFFER_TYPE } from '@/core/enums/loyalty';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { ContentDetailComponent } from './ContentDetailComponent';

/** A member's exclusive content: an image, video, document or web page. */
export default function ContentDetail({ params: { offerId } }: { params: { offerId: string } }) {
  const content = useDefinedQuery(customerOfferQuery(OFFER_TYPE.ExclusiveContent, offerId), {
    select: (response) => response?.customerOffer ?? null,
  });
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        <QueryContent query={content}>{(offer) => <ContentDetailComponent content={offer} />}</QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}
