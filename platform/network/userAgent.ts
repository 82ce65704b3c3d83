import { recordCall } from '@platform/vendors/recordedCalls';

/** Sets the user agent of all requests. */
export function setUserAgent(userAgent: string): void {
  // A web page can't change its browser's user agent, so this only records the call.
  recordCall('userAgent', 'setUserAgent', userAgent);
}
