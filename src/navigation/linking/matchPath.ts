import { omitKeys } from '@/core/utilities/records';
import { decodeSegment } from '@/core/utilities/urls';
import type { NavigatorState, RouteState } from './navigatorState';
import { dropOuterSlashes, splitAtQuery } from './pathText';
import type { PatternTree } from './patterns';

type Pattern = { routes: string[]; segments: string[] };

/** Parameters that links may not set: they contain scripts for web pages, which only a screen may provide. */
const FORBIDDEN_PARAMETERS = ['injectedJavaScriptBeforeContentLoaded', 'injectedJS'];

const isParameter = (segment: string): boolean => segment.startsWith(':');

const listPatterns = ({ screens }: PatternTree, parents: string[] = []): Pattern[] =>
  Object.entries(screens).flatMap(([name, entry]) => {
    const routes = [...parents, name];
    return typeof entry === 'string' ? [{ routes, segments: entry.split('/') }] : listPatterns(entry, routes);
  });

function matches({ segments }: Pattern, pathSegments: string[]): boolean {
  if (segments.length !== pathSegments.length) return false;
  return segments.every((segment, index) => isParameter(segment) || segment === pathSegments[index]);
}

/** Sorts patterns that match the same path: a fixed segment comes before a parameter. */
function compare(first: Pattern, second: Pattern): number {
  const rank = ({ segments }: Pattern) => segments.map((segment) => (isParameter(segment) ? 1 : 0)).join('');
  return rank(first) < rank(second) ? -1 : 1;
}

function parseParameters(
  { segments }: Pattern,
  pathSegments: string[],
  query: string,
): Record<string, string> {
  const pathParameters = segments.flatMap((segment, index) =>
    isParameter(segment) ? [[segment.slice(1), decodeSegment(pathSegments[index] ?? '')]] : [],
  );
  const queryParameters: Record<string, string> = Object.fromEntries(new URLSearchParams(query));
  return { ...omitKeys(queryParameters, FORBIDDEN_PARAMETERS), ...Object.fromEntries(pathParameters) };
}

/** Returns the state that selects the screen of a path, or undefined if no pattern matches. */
export function matchPath(path: string, tree: PatternTree): NavigatorState | undefined {
  const [base, query] = splitAtQuery(path);
  const pathSegments = dropOuterSlashes(base).split('/');
  const [pattern] = listPatterns(tree)
    .filter((candidate) => matches(candidate, pathSegments))
    .sort(compare);
  if (!pattern) return undefined;

  const params = parseParameters(pattern, pathSegments, query);
  const nest = (names: string[]): NavigatorState | undefined => {
    const [name, ...childNames] = names;
    if (name === undefined) return undefined;
    const state = nest(childNames);
    const route: RouteState = state ? { name, state } : { name, params };
    return { routes: [route] };
  };
  return nest(pattern.routes);
}
