import type { StyleProp, ViewStyle } from 'react-native';
import type { HiddenRefinements } from './hideRefinements';
import type { ProductIndexGridProps } from './ProductIndexGridProps';
import type { ListedProduct, ProductIndexRecord } from './ProductIndexRecord';

export type ReviewSummary = { id: string; reviewCount?: number; averageRating?: number };

export type ReviewSource = {
  /** Returns the ids by which the review source identifies the products. `map` names the field that contains them. */
  productIdMapper(products: readonly ListedProduct[], map: string): string[];
  fetchReviewSummary(query: { ids: readonly string[] }): Promise<ReviewSummary[]>;
};

/** The props of a whole listing: those of its grid and of its wrappers. */
export type ProductIndexProps = Omit<ProductIndexGridProps, 'headerWithCancelButton' | 'onPress'> &
  HiddenRefinements & {
    /** "list" shows a single column. */
    format?: string;
    style?: StyleProp<ViewStyle>;
    modalCancelButton?: boolean;
    onNavigate?: (product: ListedProduct) => void;
    /** Called with the total number of products, for the page's title. */
    setTitleTotalItem?: (total: number) => void;
    /** Whether the first products could not be loaded. */
    hasLoadError?: boolean;

    reviewDataSource?: ReviewSource;
    /** The field of a product that contains its id at the review source. */
    commerceToReviewMap?: string;
    disableReviews?: boolean;
    /** Called for each record, and again once the reviews of its products have loaded. */
    onReceiveCommerceData?: (record: ProductIndexRecord) => void;
    reviewsData?: readonly ReviewSummary[];
  };
