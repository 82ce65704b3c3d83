import type {
  ProductIndexProps,
  ReviewSource,
  ReviewSummary,
} from '@offered/framework/app-builder/listing/ProductIndexProps';
import { type ComponentType, useEffect, useEffectEvent, useMemo } from 'react';
import type { ListedProduct, ProductIndexRecord } from './ProductIndexRecord';
import { useReviewSummaries } from './useReviewSummaries';

function addReview(
  product: ListedProduct,
  idField: string,
  source: ReviewSource,
  summaries: readonly ReviewSummary[],
): ListedProduct {
  const [id] = source.productIdMapper([product], idField);
  const summary = summaries.find((each) => each.id === id);
  return summary ? { ...product, review: { ...product.review, summary } } : product;
}

/** Adds review summaries to the products of a listing. The products are shown before these arrive. */
export const withReviews = (Component: ComponentType<ProductIndexProps>) =>
  function ProductIndexProvider({
    commerceData,
    commerceToReviewMap: idField = 'id',
    disableReviews,
    onReceiveCommerceData,
    ...props
  }: ProductIndexProps) {
    const source = disableReviews ? undefined : props.reviewDataSource;
    const summaries = useReviewSummaries(commerceData?.products, idField, source);
    // A stable record prevents a second call of `onReceiveCommerceData` with the same data.
    const record = useMemo(
      () =>
        commerceData && source && summaries.length > 0
          ? {
              ...commerceData,
              products: commerceData.products?.map((product) =>
                addReview(product, idField, source, summaries),
              ),
            }
          : commerceData,
      [commerceData, idField, source, summaries],
    );
    const report = useEffectEvent((received: ProductIndexRecord) => onReceiveCommerceData?.(received));
    useEffect(() => {
      if (record) report(record);
    }, [record]);
    return <Component {...props} commerceData={record} reviewsData={summaries} />;
  };
