import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import { getUserAgent } from '@/core/utilities/device';

/** How the app names itself to the pages that it shows; nothing until the platform has told. */
export function useUserAgent(): string | undefined {
  const [userAgent, setUserAgent] = useState<string>();
  useEffect(() => {
    getUserAgent().then(setUserAgent).catch(logError);
  }, []);
  return userAgent;
}
