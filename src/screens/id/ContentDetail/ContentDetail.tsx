import { useDispatch } from 'react-redux';
import { customerOfferQuery } from '@/backend/loyalty/queries/offers';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { OFFER_TYPE } from '@/core/enums/loyalty';
import { getExclusiveContent } from '@/customer/loyalty/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { ContentDetailComponent } from './ContentDetailComponent';

/** Something for members to look at: a picture, a film, a document or a page. */
export default function ContentDetail({ params: { offerId } }: { params: { offerId: string } }) {
  const dispatch = useDispatch();
  const { data, isError } = useDefinedQuery(customerOfferQuery(OFFER_TYPE.ExclusiveContent, offerId));
  const content = data?.customerOffer;
  // Trying again reads the content anew by itself; the list that leads here may have changed, too.
  if (!content && isError) return <Error503 hideHeader onRetryPress={() => getExclusiveContent(dispatch)} />;
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.contentDetail)} showTopDivider>
      <MembersOnly>{content ? <ContentDetailComponent content={content} /> : <LoadingScreen />}</MembersOnly>
    </ScreenWrapper>
  );
}
