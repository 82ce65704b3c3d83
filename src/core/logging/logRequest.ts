import { duringSession } from '@/core/session/session';
import { logTransaction } from './breadcrumbs';
import { logSentryError } from './crashReports';
import { getDataFromError } from './dataFromError';

/**
 * Adds the start and the end of a request to the breadcrumbs, and reports its failure under the name and the type.
 * Rejects like the request, or at once when its customer signs out.
 */
export async function logRequest<T>(
  name: string,
  type: string,
  request: Promise<T>,
  data?: unknown,
): Promise<T> {
  logTransaction(`Start: ${name}`, 'action.start', data);
  try {
    const response = await duringSession(request);
    logTransaction(`Done: ${name}`, 'action.done', response);
    return response;
  } catch (error) {
    const actionType = `${type}_FAIL`;
    logSentryError(error, name, {
      tags: { type: actionType },
      data: { actionName: name, actionType, actionData: data, ...getDataFromError(error) },
    });
    throw error;
  }
}
