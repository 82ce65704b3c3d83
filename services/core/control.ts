import type { ServerResponse } from 'node:http';
import { type ServiceRequest, sendJson, sendStatus } from './service';
import { getSession, resetSession } from './testSessions';

/**
 * Lets tests control the services, under "/control/<session>/…": POST interceptions, PUT values/<name> (read by a
 * service, or awaited by an interception), GET received (the requests), DELETE to reset the session.
 */
export function handleControl({ method, url, body }: ServiceRequest, response: ServerResponse) {
  const [, , id = '', resource, name = ''] = url.pathname.split('/').map(decodeURIComponent);
  const session = getSession(id);
  const action = `${method} ${resource ?? ''}`.trim();
  if (action === 'GET received') return sendJson(response, session.received);
  if (action === 'DELETE') resetSession(id);
  else if (action === 'POST interceptions') session.interceptions.push(JSON.parse(body));
  else if (action === 'PUT values') session.values[name] = JSON.parse(body);
  else return sendStatus(response, 404);
  sendStatus(response, 204);
}
