import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useReviewInstance, useReviewList } from '@framework/app-builder/integrations/review/reviewHooks';
import { useGlobalActionCreator } from '@framework/app-builder/store/hooks';
import { useLoadedEntry } from '@framework/app-builder/zones/shared/useLoadedEntry';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import type { PropsWithChildren } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

const TAGS = ['EnhancedReviewZone', 'success'];

type ReviewListIds = { instanceId?: string; reviewListId?: string };
type Query = { limit?: number; page?: number; sortBy?: string };

/** Provides a list of reviews. The children are rendered in every state of the list. */
function ReviewsV2Provider({
  children,
  instanceId,
  query,
  reviewListId,
}: PropsWithChildren<ReviewListIds & { query: Query }>) {
  const instance = useReviewInstance({ instanceId });
  const list = useReviewList({ instanceId, reviewListId });
  const addList = useGlobalActionCreator(instance?.actionCreators.addReviewListData);
  const fetchList = useGlobalActionCreator(list?.actionCreators.fetchReviewList);
  useLoadedEntry({
    id: reviewListId,
    value: list?.reviewListData,
    add: instance && reviewListId ? () => addList(reviewListId) : undefined,
    fetch: () => fetchList(query),
  });

  const reviewList = list?.reviewListData.payload;
  return (
    <ZoneContent
      items={reviewList?.reviews}
      status="success"
      tags={TAGS}
      value={{ reviewList, id: reviewListId }}
    >
      {children}
    </ZoneContent>
  );
}

/** Shows a list of reviews of the review domain. */
function BaseReviewsZoneV2({
  children,
  instanceId,
  limit,
  page,
  reviewListId,
  sortBy,
  ...view
}: CommonProps & ReviewListIds & Query) {
  return (
    <AnchorView {...view}>
      <ReviewsV2Provider instanceId={instanceId} query={{ limit, page, sortBy }} reviewListId={reviewListId}>
        {children}
      </ReviewsV2Provider>
    </AnchorView>
  );
}

export const ReviewsZoneV2 = bindComponent(BaseReviewsZoneV2, {
  limit: 'number',
  page: 'number',
  reviewListId: 'text',
  sortBy: 'text',
});
