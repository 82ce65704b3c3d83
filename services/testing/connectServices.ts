import { randomUUID } from 'node:crypto';
import { type Interception, type ReceivedRequest, SESSION_HEADER } from '@services/core/testSessions';

/** Functions to control the services from a test. They affect only its own session. */
export type ServiceControls = {
  intercept(interception: Interception): Promise<void>;
  /** Blocks requests until the test calls the returned function. */
  hold(interception: Interception): Promise<() => Promise<void>>;
  setValue(name: string, value: unknown): Promise<void>;
  /** Returns the requests that the services have received in this session. */
  getReceivedRequests(): Promise<ReceivedRequest[]>;
  /** Deletes this session's interceptions, values and requests. */
  reset(): Promise<void>;
};

export function controlServices(services: string, session: string): ServiceControls {
  const control = async (method: string, path: string, body?: unknown) => {
    const response = await fetch(`${services}/control/${session}/${path}`, {
      method,
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`The services refused ${method} ${path}.`);
    return response;
  };
  const intercept = async (interception: Interception) =>
    void (await control('POST', 'interceptions', interception));
  const setValue = async (name: string, value: unknown) =>
    void (await control('PUT', `values/${name}`, value));
  return {
    intercept,
    async hold(interception) {
      const releaseId = randomUUID();
      await intercept({ ...interception, until: releaseId });
      return () => setValue(releaseId, true);
    },
    setValue,
    getReceivedRequests: async () => (await control('GET', 'received')).json(),
    reset: async () => void (await control('DELETE', '')),
  };
}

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
