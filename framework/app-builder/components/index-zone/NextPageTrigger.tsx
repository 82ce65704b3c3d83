import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useActionCreator } from '@framework/app-builder/store/hooks';
import { PageTrigger, type PageTriggerProps } from './PageTrigger';
import { ProductIndexNextPage, ProductIndexNextPageStart } from './productIndexActions';

function BaseNextPageTrigger(props: PageTriggerProps) {
  const setLoading = useActionCreator(ProductIndexNextPageStart);
  const fetchNextPage = useActionCreator(ProductIndexNextPage);
  const loadPage = () => {
    setLoading();
    fetchNextPage();
  };
  return <PageTrigger {...props} availabilityKey="hasNextPage" loadPage={loadPage} />;
}

export const NextPageTrigger = bindComponent(BaseNextPageTrigger, { debounceInterval: 'number' });
