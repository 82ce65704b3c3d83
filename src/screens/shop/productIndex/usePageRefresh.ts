import { use, useState } from 'react';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from '@/core/utilities/attempt';
import { PIPDataContext } from './PIPDataContext';

const INTERVAL_MS = 7 * ONE_SECOND_IN_MS;

/**
 * Reloads a page of products, and with it what the customer is let in to. A page that says what to do meanwhile does so
 * without the spinner.
 */
export function usePageRefresh(onReload?: () => void) {
  const { productIndexRefetch } = use(PIPDataContext);
  const { minimumDelay } = useMinimumDelay(INTERVAL_MS, { noInitialDelay: true });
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
    await attempt(productIndexRefetch);
    setRefreshing(false);
  };
  return { isRefreshing, refresh };
}
