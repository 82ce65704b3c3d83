import type { ServerResponse } from 'node:http';
import { type ServiceRequest, sendJson, sendNothing } from './service';
import { getSession, resetSession } from './steering';

/**
 * Lets tests steer the services, under "/control/<session>/…":
 * POST orders, PUT values/<name>, GET received, DELETE to reset the session.
 */
export function handleControl({ method, url, body }: ServiceRequest, response: ServerResponse): void {
  const [, , id = '', what, name = ''] = url.pathname.split('/').map(decodeURIComponent);
  const session = getSession(id);
  const asked = `${method} ${what ?? ''}`.trim();
  if (asked === 'GET received') {
    sendJson(response, session.received);
    return;
  }
  if (asked === 'DELETE') resetSession(id);
  else if (asked === 'POST orders') session.orders.push(JSON.parse(body));
  else if (asked === 'PUT values') session.values.set(name, JSON.parse(body));
  sendNothing(response, ['DELETE', 'POST orders', 'PUT values'].includes(asked) ? 204 : 404);
}
