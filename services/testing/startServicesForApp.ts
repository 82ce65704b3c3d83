import { SESSION_HEADER } from '@services/core/steering';
import axios from 'axios';
import { leadAppTo } from './leadAppTo';
import { type Running, startServices } from './startServices';

/**
 * Starts the local services for tests of the app's own functions. The app's addresses lead to them, and its requests
 * belong to the test's session. Must be awaited before the app creates its clients.
 */
export async function startServicesForApp(): Promise<Running> {
  const running = await startServices();
  axios.defaults.headers.common[SESSION_HEADER] = running.session;
  leadAppTo(running.port);
  return running;
}
