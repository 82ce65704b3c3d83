import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useTaggedValue } from '@framework/app-builder/dql/binding/context';
import { isEqual } from '@framework/app-builder/dql/pipes/isEqual';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { isObject } from '@framework/guards/isObject';
import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { useContext, useState } from 'react';
import type { CommonProps } from '../commonProps';
import { FilterModal, type Selection } from '../modals/FilterModal';
import { TriggerArea } from '../TriggerArea';
import { ProductListContext } from './useProductList';

const isFilterItem = (value: unknown): value is FilterItem =>
  isObject(value) &&
  typeof value.id === 'string' &&
  typeof value.title === 'string' &&
  (value.values === undefined || Array.isArray(value.values));

const isSelection = (value: unknown): value is Selection =>
  isObject(value) && Object.values(value).every(Array.isArray);

/** Lists the selected values in a fixed order, to compare them. */
const listValues = (selection: Selection = {}) =>
  Object.entries(selection)
    .flatMap(([id, values]) => values.map((value) => JSON.stringify([id, value])))
    .sort();

/** Opens the filters of the surrounding product list. */
function BaseFilterTrigger({ style, ...area }: CommonProps) {
  // A list that failed to load has no filters.
  const index = useTaggedValue('ProductIndexZone');
  const { refinements, selectedRefinements } = isObject(index) ? index : {};
  const filters = {
    refinements: Array.isArray(refinements) ? refinements.filter(isFilterItem) : [],
    selectedRefinements: isSelection(selectedRefinements) ? selectedRefinements : undefined,
  };
  const list = useContext(ProductListContext);
  const [isOpen, setOpen] = useState(false);
  const press = async () => {
    const shop = findShopForPages();
    if (!shop || isOpen) return;
    setOpen(true);
    const selected = await shop.showModal(FilterModal, filters).catch(() => undefined);
    setOpen(false);
    // Without a selection, the modal was closed by navigating back.
    if (!isObject(selected)) return;
    const next = isSelection(selected.refinements) ? selected.refinements : undefined;
    if (!isEqual(listValues(next), listValues(filters.selectedRefinements))) list?.filter(next);
  };
  return <TriggerArea {...area} onPress={press} style={isOpen ? { ...style, opacity: 0.5 } : style} />;
}

export const FilterTrigger = bindComponent(BaseFilterTrigger, {});

/** Removes the selected filter value that the repeater around this trigger provides as `$(Container)`. */
function BaseRemoveFilterTrigger(area: CommonProps) {
  const value = useTaggedValue('Container');
  const list = useContext(ProductListContext);
  return <TriggerArea {...area} onPress={() => typeof value === 'string' && list?.removeFilter(value)} />;
}

export const RemoveFilterTrigger = bindComponent(BaseRemoveFilterTrigger, {});
