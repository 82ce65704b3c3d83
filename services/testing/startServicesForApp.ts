import deployment from '@deployment';
import { env } from '@framework/env/env';
import { SESSION_HEADER } from '@services/core/steering';
import axios from 'axios';
import { type Running, startServices } from './startServices';

/** Leads every address of a record to another port. */
function movePort(record: object, from: string, to: string): void {
  for (const [name, value] of Object.entries(record)) {
    if (typeof value === 'string') Reflect.set(record, name, value.replace(from, to));
    else if (typeof value === 'object' && value) movePort(value, from, to);
  }
}

/**
 * The local services for tests of the app's own functions: its addresses lead to them, and what it asks counts as
 * asked by the test. To be awaited before the app makes its clients.
 */
export async function startServicesForApp(): Promise<Running> {
  const running = await startServices();
  axios.defaults.headers.common[SESSION_HEADER] = running.session;
  const before = `localhost:${new URL(env.corla.baseUrl.US).port}`;
  for (const record of [env, deployment.content, deployment.browser])
    movePort(record, before, `localhost:${running.port}`);
  return running;
}
