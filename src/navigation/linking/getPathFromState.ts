import { getTabRoute } from '@/navigation/routes';
import { getLeafRoute, type NavigatorState } from './navigatorState';
import { toPathWithQuery, toQueryData } from './queryData';

/** Returns the path that opens the visible screen again, or undefined for a screen without a path. */
export function getPathFromState(state: NavigatorState): string | undefined {
  const route = getLeafRoute(state);
  const pattern = getTabRoute(route?.name)?.path;
  if (!route || pattern === undefined) return undefined;
  const parameters = new Map(Object.entries(toQueryData(route.params) ?? {}));
  const segments = pattern.split('/').map((segment) => {
    const name = segment.slice(1);
    const value = segment.startsWith(':') ? parameters.get(name) : undefined;
    if (value == null) return segment;
    parameters.delete(name);
    return encodeURIComponent(value);
  });
  return toPathWithQuery(segments.join('/'), Object.fromEntries(parameters));
}
