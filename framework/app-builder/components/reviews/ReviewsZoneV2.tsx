import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithSlot } from '@framework/app-builder/dql/binding/slots';
import { useReviewInstance, useReviewList } from '@framework/app-builder/integrations/review/reviewHooks';
import { useGlobalActionCreator } from '@framework/app-builder/store/hooks';
import { emptyArray } from '@framework/app-builder/zones/shared/emptyArray';
import { IterableProvider } from '@framework/app-builder/zones/shared/iterableContext';
import { type PropsWithChildren, useEffect } from 'react';
import { View } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

const TAGS = ['EnhancedReviewZone', 'success'];

type Selection = {
  instanceId?: string;
  reviewListId?: string;
  limit?: number;
  page?: number;
  sortBy?: string;
};

/** Shows the same children whatever the state of the list is. */
function ReviewsV2Provider({
  children,
  instanceId,
  limit,
  page,
  reviewListId,
  sortBy,
}: PropsWithChildren<Selection>) {
  const instance = useReviewInstance({ instanceId });
  const list = useReviewList({ instanceId, reviewListId });
  const addList = useGlobalActionCreator(instance?.actionCreators.addReviewListData);
  const fetchList = useGlobalActionCreator(list?.actionCreators.fetchReviewList);
  const isMissing = !list;
  useEffect(() => {
    if (reviewListId && isMissing) addList(reviewListId);
  }, [addList, isMissing, reviewListId]);
  const isNew = list?.reviewListData.status === 'idle';
  useEffect(() => {
    if (isNew) fetchList({ limit, page, sortBy });
  }, [fetchList, isNew, limit, page, sortBy]);

  const reviewList = list?.reviewListData.payload;
  return (
    <SelectiveContextProvider tags={TAGS} value={{ reviewList, id: reviewListId }}>
      <IterableProvider value={reviewList?.reviews ?? emptyArray}>
        {getChildrenWithSlot(children, 'success')}
      </IterableProvider>
    </SelectiveContextProvider>
  );
}

/** Shows a list of reviews that the review domain holds. */
function BaseReviewsZoneV2({
  children,
  instanceId,
  limit,
  page,
  reviewListId,
  sortBy,
  ...view
}: CommonProps & Selection) {
  return (
    <View {...view} ref={useAnchorRef(view.nativeID)}>
      <ReviewsV2Provider
        instanceId={instanceId}
        limit={limit}
        page={page}
        reviewListId={reviewListId}
        sortBy={sortBy}
      >
        {children}
      </ReviewsV2Provider>
    </View>
  );
}

export const ReviewsZoneV2 = bindComponent(BaseReviewsZoneV2, {
  number: ['limit', 'page'],
  text: ['reviewListId', 'sortBy'],
});
