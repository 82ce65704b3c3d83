import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useLoadedEntry } from '@framework/app-builder/zones/shared/useLoadedEntry';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { useReviewInstance } from '../domains/reviewHooks';

const TAGS = ['EnhancedReviewZone', 'success'];

type Props = CommonProps & {
  instanceId?: string;
  limit?: number;
  page?: number;
  reviewListId?: string;
  sortBy?: string;
};

/** Shows a list of reviews of the review domain. The children are rendered in every state of the list. */
function BaseReviewsZoneV2({ children, instanceId, limit, page, reviewListId, sortBy, ...view }: Props) {
  const instance = useReviewInstance(instanceId);
  const list = reviewListId ? instance?.getReviewList(reviewListId) : undefined;
  useLoadedEntry({
    id: reviewListId,
    value: list?.reviewListData,
    add: instance && reviewListId ? () => instance.addReviewListData(reviewListId) : undefined,
    fetch: () => list?.fetchReviewList({ limit, page, sortBy }),
  });

  const reviewList = list?.reviewListData.payload;
  return (
    <AnchorView {...view}>
      <ZoneContent
        items={reviewList?.reviews}
        status="success"
        tags={TAGS}
        value={{ reviewList, id: reviewListId }}
      >
        {children}
      </ZoneContent>
    </AnchorView>
  );
}

export const ReviewsZoneV2 = bindComponent(BaseReviewsZoneV2, {
  limit: 'number',
  page: 'number',
  reviewListId: 'text',
  sortBy: 'text',
});
