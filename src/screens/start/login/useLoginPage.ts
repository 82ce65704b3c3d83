import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { openLoginPage } from './openLoginPage';

const RETRY_MS = 5000;

/** Opens the login page, and tries again by itself until that succeeds. */
export function useLoginPage(email?: string): { address?: string; hasFailed: boolean } {
  const [address, setAddress] = useState<string>();
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    let isWanted = true;
    const open = async () => {
      while (isWanted) {
        try {
          const opened = await openLoginPage(email);
          if (isWanted) setAddress(opened);
          return;
        } catch (error) {
          logError(error);
          if (isWanted) setFailed(true);
          await delay(RETRY_MS);
        }
      }
    };
    open();
    return () => {
      isWanted = false;
    };
  }, [email]);
  return { address, hasFailed };
}
