import deployment from '@deployment';
import { env } from '@framework/env/env';

/** Leads every address of a record to another port. */
function movePort(record: object, from: string, to: string): void {
  for (const [name, value] of Object.entries(record)) {
    if (typeof value === 'string') Reflect.set(record, name, value.replace(from, to));
    else if (typeof value === 'object' && value) movePort(value, from, to);
  }
}

/** Has the app ask the local services at this port. To be called before it makes its clients. */
export function leadAppTo(port: number | string): void {
  const before = `localhost:${new URL(env.corla.baseUrl.US).port}`;
  for (const record of [env, deployment.content, deployment.browser])
    movePort(record, before, `localhost:${port}`);
}
