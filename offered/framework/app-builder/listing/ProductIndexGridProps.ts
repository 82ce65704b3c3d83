import type { ProductQuery, SortingOption } from '@framework/shop-records/legacyRecords';
import type { FilterListProps } from '@offered/framework/ui-kit/FilterList/FilterList';
import type { FilterListDrilldownProps } from '@offered/framework/ui-kit/FilterList/FilterListDrilldown';
import type { Selection } from '@offered/framework/ui-kit/FilterList/selection';
import type { ProductItemProps } from '@offered/framework/ui-kit/ProductItem/ProductItem';
import type { RefineActionBar } from '@offered/framework/ui-kit/RefineActionBar/RefineActionBar';
import type { SelectableList } from '@offered/framework/ui-kit/SelectableList/SelectableList';
import type { ComponentProps, ReactNode } from 'react';
import type { ModalProps, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ListingSource } from './ListingSource';
import type { ListedProduct, ProductIndexRecord } from './ProductIndexRecord';
import type { ProductListProps } from './ProductList';

type ApplyFilters = (refinements: Selection, options?: { isButtonPress?: boolean }) => void;
type SelectSort = (option: SortingOption) => void;

/** The products of a listing, and how to load more of them. */
type Content = {
  commerceData?: ProductIndexRecord;
  /** The query with which `commerceData` was loaded. */
  productQuery?: ProductQuery;
  commerceDataSource?: ListingSource;
  /** Loads the listing in place of `commerceDataSource`. */
  fetchProducts?: (query: ProductQuery) => Promise<ProductIndexRecord>;
  /** Passes a new record to the component that owns `commerceData`, or lets that component load one. */
  commerceLoadData?: (record?: ProductIndexRecord) => void;
  /** Loads a further page. Resolves to a record with the products of all loaded pages. */
  commerceProviderLoadMore?: (query: ProductQuery) => Promise<ProductIndexRecord>;
  /**
   * Called for each new record, with a function to load more, whether there is more, and the number of products so far,
   * as both `count` and `total`.
   */
  onLoadComplete?: (loadMore: () => void, hasMore: boolean, count: number, total: number) => void;
  /** Returns the press handler of a product. */
  onPress: (product: ListedProduct) => () => void;
};

type RefineProps = {
  /** "drilldown" opens the values of each filter on a separate screen. Any other type expands them in place. */
  filterType?: string;
  /** Lists the sort options among the filters of a drill-down list. */
  mergeSortToFilter?: boolean;
  /** Reloads the listing after every selection while the filters stay open. */
  filterInBackground?: boolean;
  /** Hides the filters and sort options. */
  hideActionBar?: boolean;
  showDrilldownClose?: boolean;
  /** "half-screen", or else a full-screen modal. */
  modalType?: string;
  modalAnimationType?: ModalProps['animationType'];
  headerWithCancelButton?: boolean;
  /** The title of an additional first sort option, which keeps the source's own order. */
  defaultSortOption?: string;
  filterHeaderTitle?: string;
  /** The title above the sort options. Despite its name, it is a string, not a style. */
  sortHeaderStyle?: string;
  /** Called instead of reloading the listing, as are the next two functions. */
  handleFilterApply?: ApplyFilters;
  handleFilterReset?: () => void;
  handleSortChange?: (sortId: string) => void;
};

/** Props that replace a part of the listing, or override that part's props. */
type RenderProps = Pick<ProductListProps<ListedProduct>, 'columns' | 'gridProps'> & {
  errorText?: string;
  renderProductItem?: (product: ListedProduct) => ReactNode;
  productItemProps?: Partial<ProductItemProps>;
  renderRefineActionBar?: (
    showFilter: () => void,
    showSort: () => void,
    record: ProductIndexRecord,
    apply: ApplyFilters,
    reset: () => void,
  ) => ReactNode;
  refineActionBarProps?: ComponentProps<typeof RefineActionBar>;
  /** Renders the control for earlier pages, which is omitted by default. */
  renderLoadPrev?: (loadPrev: () => void, hasPrevious: boolean) => ReactNode;
  renderLoadMore?: (loadMore: () => void, hasMore: boolean) => ReactNode;
  renderLoading?: () => ReactNode;
  renderGhost?: () => ReactNode;
  renderModalLoading?: () => ReactNode;
  renderNoResult?: (record: ProductIndexRecord, reset: () => void) => ReactNode;
  renderSort?: (select: SelectSort, record: ProductIndexRecord) => ReactNode;
  sortListProps?: Partial<ComponentProps<typeof SelectableList<SortingOption>>>;
  renderFilter?: (apply: ApplyFilters, reset: () => void, record: ProductIndexRecord) => ReactNode;
  filterListProps?: Partial<FilterListProps>;
  FilterListDrilldownProps?: Partial<FilterListDrilldownProps>;
};

/** Styles that override the entries of `ProductIndexStyles`. */
type StyleProps = {
  containerStyle?: StyleProp<ViewStyle>;
  listStyle?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
  loadMoreLoadingStyle?: StyleProp<ViewStyle>;
  loadMoreButtonStyle?: StyleProp<ViewStyle>;
  loadMoreButtonTextStyle?: StyleProp<TextStyle>;
  modalHeaderStyle?: StyleProp<ViewStyle>;
  modalHeaderTextStyle?: StyleProp<TextStyle>;
  modalCancelStyle?: StyleProp<ViewStyle>;
};

export type ProductIndexGridProps = Content & RefineProps & RenderProps & StyleProps;
