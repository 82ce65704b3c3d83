import { RefineActionBar } from '@offered/framework/ui-kit/RefineActionBar/RefineActionBar';
import type { ListingSectionProps } from './ListingSectionProps';
import { PageLoading } from './PageLoading';
import { ProductIndexStyles } from './ProductIndexStyles';
import { getFirstPage } from './pages';

function RefineBar({ listing, props, record }: ListingSectionProps) {
  const { filterType, hideActionBar, mergeSortToFilter, refineActionBarProps, renderRefineActionBar } = props;
  const { handleFilterApply, handleFilterReset, showFilterModal, showSortModal } = listing;
  if (hideActionBar) return null;
  if (renderRefineActionBar)
    return renderRefineActionBar(
      showFilterModal,
      showSortModal,
      record,
      handleFilterApply,
      handleFilterReset,
    );
  const hasSortInFilters = mergeSortToFilter && filterType === 'drilldown';
  return (
    <RefineActionBar
      onFilterPress={showFilterModal}
      onSortPress={showSortModal}
      sortButtonStyle={hasSortInFilters && { display: 'none' }}
      style={ProductIndexStyles.actionBar}
      {...refineActionBarProps}
    />
  );
}

/** The top of a product listing: the control for earlier pages, and the buttons for filters and sort options. */
export const ListingHeader = (section: ListingSectionProps) => (
  <>
    {section.props.renderLoadPrev &&
      (section.listing.state === 'loading-page' ? (
        <PageLoading props={section.props} />
      ) : (
        section.props.renderLoadPrev(section.listing.loadPrev, getFirstPage(section.record) > 1)
      ))}
    <RefineBar {...section} />
  </>
);
