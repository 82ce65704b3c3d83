import { getSelectedRoute, type NavigatorState, type RouteState } from './navigatorState';
import type { PatternTree } from './patterns';
import { toPathWithQuery, toQueryData } from './queryData';

function findPattern(state: NavigatorState, tree: PatternTree): [route: RouteState, pattern: string] | [] {
  const route = getSelectedRoute(state);
  const entry = route && Object.hasOwn(tree.screens, route.name) ? tree.screens[route.name] : undefined;
  if (!route || !entry) return [];
  if (typeof entry === 'string') return [route, entry];
  return route.state ? findPattern(route.state, entry) : [];
}

/** Returns the path that opens the visible screen again, or undefined for a screen without a path. */
export function getPathFromState(state: NavigatorState, tree: PatternTree): string | undefined {
  const [route, pattern] = findPattern(state, tree);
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
