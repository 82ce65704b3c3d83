import { useEffect, useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { afterFree } from '@/core/utilities/timing';

/** Whether a post has had its time to load. After that, no room is kept for parts that are still missing. */
export function useIsLate(): boolean {
  const [isLate, setLate] = useState(false);
  useEffect(() => afterFree(LATE_AFTER_MS, () => setLate(true)), []);
  return isLate;
}

const LATE_AFTER_MS = 3 * ONE_SECOND_IN_MS;
