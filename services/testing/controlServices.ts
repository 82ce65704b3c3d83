import { randomUUID } from 'node:crypto';
import type { Interception, ReceivedRequest } from '@services/core/testSessions';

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
