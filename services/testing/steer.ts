import { randomUUID } from 'node:crypto';
import type { Interception, Received } from '@services/core/steering';

/** Functions with which a test controls the services. They affect only its own session. */
export type Steering = {
  intercept(order: Interception): Promise<void>;
  /** Blocks requests until the test calls the returned function. */
  hold(order: Interception): Promise<() => Promise<void>>;
  setValue(name: string, value: unknown): Promise<void>;
  /** Returns the requests that the services have received in this session. */
  received(): Promise<Received[]>;
  /** Deletes this session's orders, values and requests. */
  reset(): Promise<void>;
};

export function steer(services: string, session: string): Steering {
  const control = async (method: string, what: string, body?: unknown) => {
    const response = await fetch(`${services}/control/${session}/${what}`, {
      method,
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`The services refused ${method} ${what}.`);
    return response;
  };
  const order = async (newOrder: Interception) => void (await control('POST', 'orders', newOrder));
  const setValue = async (name: string, value: unknown) =>
    void (await control('PUT', `values/${name}`, value));
  return {
    intercept: order,
    async hold(blocked) {
      const until = randomUUID();
      await order({ ...blocked, until });
      return () => setValue(until, true);
    },
    setValue,
    received: async () => (await control('GET', 'received')).json(),
    reset: async () => void (await control('DELETE', '')),
  };
}
