import { useModals } from '@framework/app-builder/components/modals/pageModals';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useDQLData } from '@framework/app-builder/dql/binding/useDQL';
import { isObject } from '@framework/guards/isObject';
import { useContext, useState } from 'react';
import type { CommonProps } from '../commonProps';
import { FilterModal } from '../modals/FilterModal';
import { isSameSelection, readFilters, readSelection } from '../modals/filterSelection';
import { TriggerArea } from '../TriggerArea';
import { ProductListContext } from './useProductList';

/** Opens the filters of the surrounding product list. */
function BaseFilterTrigger({ style, ...area }: CommonProps) {
  const filters = readFilters(useDQLData('$(ProductIndexZone)'));
  const list = useContext(ProductListContext);
  const { showModal } = useModals();
  const [isOpen, setOpen] = useState(false);
  const press = async () => {
    if (!showModal || isOpen) return;
    setOpen(true);
    const selected = await showModal(FilterModal, filters).catch(() => undefined);
    setOpen(false);
    // Without a selection, the modal was closed by navigating back.
    if (!isObject(selected)) return;
    const refinements = readSelection(selected.refinements);
    if (!isSameSelection(refinements, filters.selectedRefinements)) list?.filter(refinements);
  };
  return <TriggerArea {...area} onPress={press} style={isOpen ? { ...style, opacity: 0.5 } : style} />;
}

export const FilterTrigger = bindComponent(BaseFilterTrigger, {});
