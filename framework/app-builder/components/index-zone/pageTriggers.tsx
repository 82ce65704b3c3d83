import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useTaggedValue } from '@framework/app-builder/dql/binding/context';
import { isObject } from '@framework/guards/isObject';
import { useContext, useRef } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { ProductListContext } from './useProductList';

/**
 * Debounces a function on the leading edge: it runs at once, and again only after `wait` milliseconds without a call.
 */
function useDebounce(run: () => void, wait = 0): () => void {
  const calledAt = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = performance.now();
    const isQuiet = now - calledAt.current >= wait;
    calledAt.current = now;
    if (isQuiet) run();
  };
}

type Props = CommonProps & {
  /** How long presses must pause before another one is handled, in milliseconds. */
  debounceInterval?: number;
};

/**
 * Loads another page of the surrounding product list. Ignores presses while a page is loading, which would skip that
 * page, and if there is no further page, which would restart the list.
 */
function PageTrigger({
  availabilityKey,
  debounceInterval,
  loadPage,
  ...area
}: Props & { availabilityKey: 'hasNextPage' | 'hasPrevPage'; loadPage?: () => void }) {
  const productIndex = useTaggedValue('ProductIndexZone');
  const canLoad =
    !isObject(productIndex) || (productIndex.loading !== true && productIndex[availabilityKey] !== false);
  const press = useDebounce(() => loadPage?.(), debounceInterval);
  return <TriggerArea {...area} onPress={() => canLoad && press()} />;
}

const BaseNextPageTrigger = (props: Props) => (
  <PageTrigger {...props} availabilityKey="hasNextPage" loadPage={useContext(ProductListContext)?.nextPage} />
);

const BasePreviousPageTrigger = (props: Props) => (
  <PageTrigger
    {...props}
    availabilityKey="hasPrevPage"
    loadPage={useContext(ProductListContext)?.previousPage}
  />
);

export const NextPageTrigger = bindComponent(BaseNextPageTrigger, { debounceInterval: 'number' });
export const PreviousPageTrigger = bindComponent(BasePreviousPageTrigger, { debounceInterval: 'number' });
