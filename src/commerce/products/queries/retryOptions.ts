import { ONE_SECOND_IN_MS } from '@/core/constants';
import { isBusy, unlessSpared } from '@/core/query/busyServices';

/**
 * More attempts than for other queries, since a product's page is empty without its data. They follow a lost answer
 * quickly; a busy shop is asked once more after a second, and then with growing waits.
 */
export const retryOptions = {
  retry: (failures: number, error: Error) => failures < (isBusy(error) ? 1 : 3),
  retryDelay: (_failures: number, error: Error) => (isBusy(error) ? ONE_SECOND_IN_MS : 200),
  retryOnMount: unlessSpared(() => true),
};
