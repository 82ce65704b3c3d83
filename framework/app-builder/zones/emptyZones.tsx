import { useEffect } from 'react';
import { AnchorView } from '../components/AnchorView';
import type { CommonProps } from '../components/commonProps';
import { TriggerArea } from '../components/TriggerArea';
import { bindComponent } from '../dql/binding/bindComponent';
import { ExpressionDataProvider } from '../dql/binding/context';
import { type DataSourceSelection, dataSourceSelection } from './shared/useDataSource';
import { emptyArray, useIterableContext, ZoneContent } from './shared/ZoneContent';

/* Zones for data that pages of this app can't get, such as reviews. They always show the children for one state. */

type Content = {
  status: 'idle' | 'loading' | 'success';
  /** The tags by which expressions inside find the value. */
  tags: readonly string[];
  value: object;
  /** The list for the repeaters inside. Without it, they render the list of an outer zone. */
  items?: readonly never[];
  /** Logged for the page's author. */
  warning?: string | false;
};

function EmptyZone({ children, content, ...view }: CommonProps & { content: Content }) {
  const { items, status, tags, value, warning } = content;
  useEffect(() => {
    if (warning) console.warn(warning);
  }, [warning]);
  return (
    <AnchorView {...view}>
      <ZoneContent items={useIterableContext(items)} status={status} tags={tags} value={value}>
        {children}
      </ZoneContent>
    </AnchorView>
  );
}

function BaseContentModelZone({
  layoutDataSource,
  ...zone
}: CommonProps & { layoutDataSource?: DataSourceSelection }) {
  const slotId = layoutDataSource?.id?.value;
  const content: Content = {
    status: 'loading',
    tags: ['ContentModelZone', 'loading'],
    value: { slotId, loading: true },
    warning: !slotId && 'Attempted to query BaseContentModelZone without an id',
  };
  return <EmptyZone {...zone} content={content} />;
}

const CONTENT_ENTRY: Content = {
  status: 'loading',
  tags: ['EnhancedContentModelZone', 'success'],
  value: { selectedContent: undefined, id: undefined },
};
const BaseContentModelZoneV2 = (zone: CommonProps) => <EmptyZone {...zone} content={CONTENT_ENTRY} />;

function BaseProductGroupsZone({
  groupBy,
  productGroupDataSource,
  ...zone
}: CommonProps & { groupBy?: string; productGroupDataSource?: DataSourceSelection }) {
  const categoryId = productGroupDataSource?.id?.value;
  const content: Content = {
    items: emptyArray,
    status: 'loading',
    tags: ['ProductGroupsZone', 'loading'],
    value: { categoryId, loading: true },
    warning:
      !(groupBy && categoryId) && 'Attempted to query BaseProductGroupsZone without a groupId or categoryId',
  };
  return <EmptyZone {...zone} content={content} />;
}

const PRODUCT_LIST: Content = {
  items: emptyArray,
  status: 'loading',
  tags: ['ProductListZone', 'loading'],
  value: { loading: true },
};
const BaseProductListZone = (zone: CommonProps) => <EmptyZone {...zone} content={PRODUCT_LIST} />;

const REVIEWS: Content = {
  items: emptyArray,
  status: 'idle',
  tags: ['ReviewsZone', 'idle'],
  value: { id: '', reviews: emptyArray },
  warning: 'selected source or query not found',
};
const BaseReviewsZone = (zone: CommonProps) => <EmptyZone {...zone} content={REVIEWS} />;

function BaseReviewsZoneV2({ reviewListId, ...zone }: CommonProps & { reviewListId?: string }) {
  const content: Content = {
    items: emptyArray,
    status: 'success',
    tags: ['EnhancedReviewZone', 'success'],
    value: { reviewList: undefined, id: reviewListId },
  };
  return <EmptyZone {...zone} content={content} />;
}

/** Provides the page's route. It is empty, since pages are shown in posts. */
const BaseRoutingZone = ({ children, ...view }: CommonProps) => (
  <AnchorView {...view}>
    <ExpressionDataProvider tags={ROUTE_TAGS} value={NO_ROUTE}>
      {children}
    </ExpressionDataProvider>
  </AnchorView>
);

const ROUTE_TAGS = ['RoutingZone'];
const NO_ROUTE = {};

export const ContentModelZone = bindComponent(BaseContentModelZone, {
  layoutDataSource: dataSourceSelection,
});
export const ContentModelZoneV2 = bindComponent(BaseContentModelZoneV2, {});
export const ProductGroupsZone = bindComponent(BaseProductGroupsZone, {
  groupBy: 'text',
  productGroupDataSource: dataSourceSelection,
});
export const ProductListZone = bindComponent(BaseProductListZone, {});
export const ReviewsZone = bindComponent(BaseReviewsZone, {});
export const ReviewsZoneV2 = bindComponent(BaseReviewsZoneV2, { reviewListId: 'text' });
export const RoutingZone = bindComponent(BaseRoutingZone, {});

/** A button for something that pages of this app can't do, such as sending a review. */
export const InertTrigger = bindComponent(
  (area: CommonProps) => <TriggerArea {...area} onPress={() => {}} />,
  {},
);
