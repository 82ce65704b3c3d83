import { record } from './recorded';

/** The native module "CorlaOkHttp": the user agent that the platform's own HTTP stack sends. */
export function setUserAgent(userAgent: string): void {
  // A page may not change its browser's user agent.
  record('httpStack', 'setUserAgent', userAgent);
}
