import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useLasting } from '@/core/utilities/useLasting';

/** Whether a post has had its time to load. After that, no room is kept for parts that are still missing. */
export const useIsLate = (): boolean => useLasting(true, 3 * ONE_SECOND_IN_MS);
