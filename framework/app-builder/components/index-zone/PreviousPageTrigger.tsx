import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useActionCreator } from '@framework/app-builder/store/hooks';
import { PageTrigger, type PageTriggerProps } from './PageTrigger';
import { ProductIndexPreviousPage } from './productIndexActions';

const BasePreviousPageTrigger = (props: PageTriggerProps) => (
  <PageTrigger
    {...props}
    availabilityKey="hasPrevPage"
    loadPage={useActionCreator(ProductIndexPreviousPage)}
  />
);

export const PreviousPageTrigger = bindComponent(BasePreviousPageTrigger, { debounceInterval: 'number' });
