import type { Order, Received } from '@services/core/steering';

/** Functions with which a test steers the services. They affect only its own session. */
export type Steering = {
  order(order: Order): Promise<void>;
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
  return {
    order: async (order) => void (await control('POST', 'orders', order)),
    setValue: async (name, value) => void (await control('PUT', `values/${name}`, value)),
    received: async () => (await control('GET', 'received')).json(),
    reset: async () => void (await control('DELETE', '')),
  };
}
