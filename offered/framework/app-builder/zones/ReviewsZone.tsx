import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useFetched } from '@framework/app-builder/zones/shared/useFetched';
import { emptyArray, ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { useEffect, useMemo } from 'react';
import { useDQLData } from '../useDQL';
import { fetchReviews } from './fetchReviews';
import { useConfiguredId } from './useConfiguredId';
import {
  type DataSourceSelection,
  type DataSources,
  dataSourceSelection,
  readDataSources,
  useDataSource,
} from './useDataSource';

const NO_REVIEWS = { id: '', reviews: emptyArray };

/**
 * Returns the id for fetching reviews: the review id of the surrounding product, or else that product's id, or else the
 * configured id.
 */
function useReviewId(configuredId?: string): unknown {
  const reviewId = useDQLData('{{ $(ProductZone).reviewId }}');
  const productId = useDQLData('{{ $(ProductZone).id }}');
  return reviewId || productId || configuredId;
}

type Props = CommonProps & {
  reviewDataSource?: DataSourceSelection;
  dataSources?: DataSources;
  idParam?: string;
  limit?: number;
  /** Passed to the data source unchanged, as is `sort`. */
  filter?: unknown;
  sort?: unknown;
};

/** Shows the reviews of the surrounding product. */
function BaseReviewsZone({
  children,
  dataSources,
  filter,
  idParam = 'productReviewId',
  limit,
  reviewDataSource,
  sort,
  ...view
}: Props) {
  const { dataSource, id } = useDataSource(reviewDataSource, dataSources);
  const reviewId = useReviewId(useConfiguredId(id, idParam));
  const request = useMemo(
    () =>
      dataSource && reviewId
        ? () => fetchReviews(dataSource, { ids: reviewId, page: 0, limit, filter, sort })
        : undefined,
    [dataSource, filter, limit, reviewId, sort],
  );
  useEffect(() => {
    if (!request) console.warn('selected source or query not found');
  }, [request]);

  const reviews = useFetched(request);
  const status = request ? reviews.status : 'idle';
  const getValue = () => {
    if (reviews.status === 'success') return reviews.data;
    if (reviews.status === 'failure') return reviews.failure;
    return request ? { productReviewId: reviewId, loading: true, firstLoad: true } : NO_REVIEWS;
  };
  return (
    <AnchorView {...view}>
      <ZoneContent
        items={reviews.status === 'success' ? reviews.data.reviews : undefined}
        status={status}
        tags={['ReviewsZone', status]}
        value={getValue()}
      >
        {children}
      </ZoneContent>
    </AnchorView>
  );
}

export const ReviewsZone = bindComponent(BaseReviewsZone, {
  limit: 'number',
  idParam: 'text',
  dataSources: readDataSources,
  filter: 'unknown',
  sort: 'unknown',
  reviewDataSource: dataSourceSelection,
});
