import type { StyleProp, ViewStyle } from 'react-native';
import type { ProductIndexGridProps } from './ProductIndexGridProps';
import type { ListedProduct, ProductIndexRecord } from './ProductIndexRecord';

export type ReviewSummary = { id: string; reviewCount?: number; averageRating?: number };

export type ReviewSource = {
  /** The ids by which the source knows the products; `map` names the field that they come from. */
  productIdMapper(products: readonly ListedProduct[], map: string): string[];
  fetchReviewSummary(query: { ids: readonly string[] }): Promise<ReviewSummary[]>;
};

/** A whole listing: the grid's props, and those of what is around it. */
export type ProductIndexProps = Omit<ProductIndexGridProps, 'headerWithCancelButton' | 'onPress'> & {
  /** "list" has one column. */
  format?: string;
  style?: StyleProp<ViewStyle>;
  modalCancelButton?: boolean;
  onNavigate?: (product: ListedProduct) => void;
  /** Refinements that are not shown. */
  refinementBlacklist?: readonly string[];
  /** Refinements that are not shown as chosen; by default those that are not shown at all. */
  selectedRefinementBlacklist?: readonly string[];
  setTitleTotalItem?: (total: number) => void;
  /** Whether the first products could not be loaded. */
  hasLoadError?: boolean;

  reviewDataSource?: ReviewSource;
  commerceToReviewMap?: string;
  disableReviews?: boolean;
  /** Told of every record, and again once its reviews are there. */
  onReceiveCommerceData?: (record: ProductIndexRecord) => void;
  reviewsData?: readonly ReviewSummary[];
};
