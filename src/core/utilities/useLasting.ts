import { useEffect, useState } from 'react';
import { afterFree } from './timing';

/** Whether something has been true for the given time, without a break. A busy phone has longer for it. */
export function useLasting(isTrue: boolean, time: number): boolean {
  const [hasLasted, setLasted] = useState(false);
  if (hasLasted && !isTrue) setLasted(false);
  useEffect(() => {
    if (isTrue) return afterFree(time, () => setLasted(true));
  }, [isTrue, time]);
  return hasLasted && isTrue;
}
