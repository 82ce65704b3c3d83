import { SESSION_HEADER } from '@services/core/steering';
import axios from 'axios';
import { leadAppTo } from './leadAppTo';
import { type Running, startServices } from './startServices';

/**
 * The local services for tests of the app's own functions: its addresses lead to them, and what it asks counts as
 * asked by the test. To be awaited before the app makes its clients.
 */
export async function startServicesForApp(): Promise<Running> {
  const running = await startServices();
  axios.defaults.headers.common[SESSION_HEADER] = running.session;
  leadAppTo(running.port);
  return running;
}
