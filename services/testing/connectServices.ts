import { randomUUID } from 'node:crypto';
import { SESSION_HEADER } from '@services/core/testSessions';
import { controlServices, type ServiceControls } from './controlServices';

/** The local services, in a session that only one test file uses. */
export type TestServices = ServiceControls & {
  /** The name of the test's session, which its requests send in a header. */
  session: string;
  port: string;
  /** Returns a service's URL by the label of its host. */
  getUrl(host: string): string;
  /** Sends a request in the test's session, or in another one. */
  fetch(url: string, options?: RequestInit, session?: string): Promise<Response>;
};

/** Opens a new session at the local services, which `tests/setup/services.ts` has started. */
export function connectServices(): TestServices {
  const port = process.env.CORLA_UNIT_SERVICES ?? '';
  const ownSession = randomUUID();
  return {
    ...controlServices(`http://localhost:${port}`, ownSession),
    session: ownSession,
    port,
    getUrl: (host) => `http://${host}.localhost:${port}`,
    fetch: (url, options = {}, session = ownSession) =>
      fetch(url, {
        redirect: 'manual',
        ...options,
        headers: { ...options.headers, [SESSION_HEADER]: session },
      }),
  };
}
