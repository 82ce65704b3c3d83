import { SESSION_HEADER } from '@services/core/testSessions';
import axios from 'axios';
import { connectAppTo } from './connectAppTo';
import { connectServices, type TestServices } from './connectServices';

/**
 * Connects the app's own functions with the local services: its URLs lead there, and its requests belong to the test
 * file's session, which is reset after each test. Call this outside of tests, before the app creates its clients.
 */
export function connectApp(): TestServices {
  const services = connectServices();
  axios.defaults.headers.common[SESSION_HEADER] = services.session;
  connectAppTo(services.port);
  // React Native replaces `fetch` with its own, which has no network in tests.
  globalThis.fetch = Reflect.get(globalThis, 'originalfetch') ?? globalThis.fetch;
  afterEach(() => services.reset());
  return services;
}
