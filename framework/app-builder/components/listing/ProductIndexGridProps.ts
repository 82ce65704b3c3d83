import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { SortingOption } from '@framework/commerce-datasource/tables/ProductCollectionSorts';
import type { FilterListProps } from '@framework/ui-kit/FilterList/FilterList';
import type { FilterListDrilldownProps } from '@framework/ui-kit/FilterList/FilterListDrilldown';
import type { Selection } from '@framework/ui-kit/FilterList/selection';
import type { ProductItemProps } from '@framework/ui-kit/ProductItem/ProductItem';
import type { RefineActionBar } from '@framework/ui-kit/RefineActionBar/RefineActionBar';
import type { SelectableList } from '@framework/ui-kit/SelectableList/SelectableList';
import type { ComponentProps, ReactNode } from 'react';
import type { ModalProps, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ListedProduct, ListingSource, ProductIndexRecord } from './ProductIndexRecord';
import type { ProductListProps } from './ProductList';

type ApplyFilters = (refinements: Selection, options?: { isButtonPress?: boolean }) => void;
type ChooseSort = (option: SortingOption) => void;

/** What a listing shows, and where more of it comes from. */
type Content = {
  commerceData?: ProductIndexRecord;
  /** What `commerceData` was asked with. */
  productQuery?: ProductQuery;
  commerceDataSource?: ListingSource;
  /** Takes the place of the source's own way to load a listing. */
  fetchProducts?: (query: ProductQuery) => Promise<ProductIndexRecord>;
  /** Hands a new record to whoever holds `commerceData`. */
  commerceLoadData?: (record?: ProductIndexRecord) => void;
  /** Loads a further page, and gives the record to show then. */
  commerceProviderLoadMore?: (query: ProductQuery) => Promise<ProductIndexRecord>;
  /** Told of every new record: how to load more, whether there is more, and twice how many products there are so far. */
  onLoadComplete?: (loadMore: () => void, hasMore: boolean, count: number, total: number) => void;
  /** Gives what a press on the product does. */
  onPress: (product: ListedProduct) => () => void;
};

type Refining = {
  /** "drilldown" has a screen for each filter's values; any other way they open in place. */
  filterType?: string;
  /** Puts the ways to sort among the filters of a drill-down list. */
  mergeSortToFilter?: boolean;
  /** Loads anew with every choice, behind the filters. */
  filterInBackground?: boolean;
  /** Neither filters nor sorts. */
  hideActionBar?: boolean;
  showDrilldownClose?: boolean;
  /** "half-screen", or else a window over everything. */
  modalType?: string;
  modalAnimationType?: ModalProps['animationType'];
  headerWithCancelButton?: boolean;
  /** A first choice of this title, for no sort at all. */
  defaultSortOption?: string;
  filterHeaderTitle?: string;
  /** The title over the sorts, whatever its name says. */
  sortHeaderStyle?: string;
  /** These take the place of loading anew. */
  handleFilterApply?: ApplyFilters;
  handleFilterReset?: () => void;
  handleSortChange?: (sortId: string) => void;
};

/** Each draws something in place of the listing's own, or is laid over its props. */
type Drawing = Pick<ProductListProps<ListedProduct>, 'columns' | 'gridProps'> & {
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
  /** Without it there is no way back to earlier pages. */
  renderLoadPrev?: (loadPrev: () => void, hasPrevious: boolean) => ReactNode;
  renderLoadMore?: (loadMore: () => void, hasMore: boolean) => ReactNode;
  renderLoading?: () => ReactNode;
  renderGhost?: () => ReactNode;
  renderModalLoading?: () => ReactNode;
  renderNoResult?: (record: ProductIndexRecord, reset: () => void) => ReactNode;
  renderSort?: (choose: ChooseSort, record: ProductIndexRecord) => ReactNode;
  sortListProps?: Partial<ComponentProps<typeof SelectableList<SortingOption>>>;
  renderFilter?: (apply: ApplyFilters, reset: () => void, record: ProductIndexRecord) => ReactNode;
  filterListProps?: Partial<FilterListProps>;
  FilterListDrilldownProps?: Partial<FilterListDrilldownProps>;
};

/** Laid over the entries of `ProductIndexStyles`. */
type Look = {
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

export type ProductIndexGridProps = Content & Refining & Drawing & Look;
