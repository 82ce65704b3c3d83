import deployment from '@deployment';
import { env } from '@framework/env/env';

/** Changes the port in all URLs of a record. */
function movePort(record: object, from: string, to: string): void {
  for (const [name, value] of Object.entries(record)) {
    if (typeof value === 'string') Reflect.set(record, name, value.replace(from, to));
    else if (typeof value === 'object' && value) movePort(value, from, to);
  }
}

/** Makes the app use the local services at this port. Call this before the app creates its clients. */
export function connectAppTo(port: number | string): void {
  const currentHost = `localhost:${new URL(env.corla.baseUrl.US).port}`;
  for (const record of [env, deployment.content, deployment.browser])
    movePort(record, currentHost, `localhost:${port}`);
}
