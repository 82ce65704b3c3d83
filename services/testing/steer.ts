import type { Order, Received } from '@services/core/steering';

/** How a test steers the services, for its own session alone. */
export type Steering = {
  order(order: Order): Promise<void>;
  setValue(name: string, value: unknown): Promise<void>;
  /** What the services were asked in this session so far. */
  received(): Promise<Received[]>;
  /** Forgets this session's orders, values and requests. */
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
