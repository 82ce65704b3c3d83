import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useActionCreator } from '@framework/app-builder/store/hooks';
import { PageTrigger, type PageTriggerProps } from './PageTrigger';
import { ProductIndexNextPage, ProductIndexNextPageStart } from './productIndexActions';

function BaseNextPageTrigger(props: PageTriggerProps) {
  const start = useActionCreator(ProductIndexNextPageStart);
  const open = useActionCreator(ProductIndexNextPage);
  const turn = () => {
    start();
    open();
  };
  return <PageTrigger {...props} availabilityKey="hasNextPage" loadPage={turn} />;
}

export const NextPageTrigger = bindComponent(BaseNextPageTrigger, { number: ['debounceInterval'] });
