import { use, useState } from 'react';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { useMinimumInterval } from '@/components/ui/useMinimumInterval/useMinimumInterval';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from '@/core/utilities/attempt';
import { PIPDataContext } from './PIPDataContext';

const MIN_INTERVAL_MS = 7 * ONE_SECOND_IN_MS;

type Options = {
  /** Reloads the page's content, if that isn't the list of `PIPDataContext`. */
  reload?: () => Promise<unknown>;
  /** Called when the reload starts. The spinner is then hidden. */
  onReload?: () => void;
};

/** Reloads a product list, and the customer's tags, which give access to collections. */
export function usePageRefresh({ onReload, reload }: Options = {}) {
  const { productIndexRefetch } = use(PIPDataContext);
  const { minimumDelay } = useMinimumInterval(MIN_INTERVAL_MS, { noInitialDelay: true });
  const [isRefreshing, setRefreshing] = useState(false);

  const refresh = async () => {
    if (isRefreshing) return;
    setRefreshing(true);
    await minimumDelay();
    await attempt(() => customerTagsQuery().invalidate());
    if (onReload) {
      setRefreshing(false);
      onReload();
    }
    await attempt(reload ?? productIndexRefetch);
    setRefreshing(false);
  };
  return { isRefreshing, refresh };
}
