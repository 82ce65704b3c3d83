import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useTaggedValue } from '@framework/app-builder/dql/binding/context';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { isObject } from '@framework/guards/isObject';
import type { SortingOption } from '@framework/shop-records/legacyRecords';
import { useContext } from 'react';
import type { CommonProps } from '../commonProps';
import { SortByModal, type SortListStyles } from '../modals/SortByModal';
import { TriggerArea } from '../TriggerArea';
import { ProductListContext } from './useProductList';

const isSortingOption = (value: unknown): value is SortingOption =>
  isObject(value) && typeof value.id === 'string' && typeof value.title === 'string';

function readSorts(productIndex: unknown) {
  const { selectedSortingOption, sortingOptions } = isObject(productIndex) ? productIndex : {};
  return {
    selectedSortingOption: typeof selectedSortingOption === 'string' ? selectedSortingOption : undefined,
    sortingOptions:
      Array.isArray(sortingOptions) && sortingOptions.every(isSortingOption) ? sortingOptions : undefined,
  };
}

/** Opens the sort options of the surrounding product list. */
function BaseSortTrigger(props: CommonProps & SortListStyles) {
  const sorts = readSorts(useTaggedValue('ProductIndexZone'));
  const list = useContext(ProductListContext);
  const press = async () => {
    const selected = await findShopForPages()
      ?.showModal(SortByModal, { ...props, ...sorts })
      .catch(() => undefined);
    if (isSortingOption(selected) && selected.id !== sorts.selectedSortingOption) list?.sort(selected.id);
  };
  return <TriggerArea {...props} onPress={press} />;
}

export const SortTrigger = bindComponent(BaseSortTrigger, {
  applyButton: 'boolean',
  radioButton: 'boolean',
  applyButtonText: 'text',
});
