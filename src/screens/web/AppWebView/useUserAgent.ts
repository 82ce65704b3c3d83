import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import { getUserAgent } from '@/core/utilities/device';

/** The user agent with which the app opens web pages. Undefined until the platform has told it. */
export function useUserAgent(): string | undefined {
  const [userAgent, setUserAgent] = useState<string>();
  useEffect(() => {
    getUserAgent().then(setUserAgent).catch(logError);
  }, []);
  return userAgent;
}
