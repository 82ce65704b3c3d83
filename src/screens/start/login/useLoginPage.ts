import { createRetry } from '@framework/http/createRetry';
import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import { openLoginPage } from './openLoginPage';

/** Opens the login page, and retries by itself until that succeeds; at once when the connection is back. */
export function useLoginPage(email?: string): { address?: string; hasFailed: boolean } {
  const [address, setAddress] = useState<string>();
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    let isWanted = true;
    let isWaiting = false;
    const open = async () => {
      isWaiting = false;
      retry.stop();
      try {
        const opened = await openLoginPage(email);
        if (isWanted) setAddress(opened);
      } catch (error) {
        logError(error);
        if (!isWanted) return;
        setFailed(true);
        isWaiting = true;
        retry.schedule(error);
      }
    };
    const retry = createRetry(open);
    const endWatch = watchResume(() => {
      if (isWaiting && !retry.isServiceBusy()) void open();
    });
    void open();
    return () => {
      isWanted = false;
      endWatch();
      retry.stop();
    };
  }, [email]);
  return { address, hasFailed };
}
