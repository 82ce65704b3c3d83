import { omitKeys } from '@/core/utilities/records';
import { decodeSegment } from '@/core/utilities/urls';
import { type TabRoute, tabRoutes } from '@/navigation/routes';
import { dropOuterSlashes, splitAtQuery } from './pathText';

/** A parameter that links may not set: a script for web pages, which only a screen may provide. */
const SCRIPT_PARAMETER = 'injectedJavaScriptBeforeContentLoaded';

const isParameter = (segment: string): boolean => segment.startsWith(':');

type Pattern = { route: TabRoute; segments: string[] };

const patterns = tabRoutes.map((route): Pattern => ({ route, segments: route.path.split('/') }));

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
  return { ...omitKeys(queryParameters, [SCRIPT_PARAMETER]), ...Object.fromEntries(pathParameters) };
}

/** Returns the route of a path and its parameters, or undefined if no pattern matches. */
export function matchPath(path: string): { route: TabRoute; params: Record<string, string> } | undefined {
  const [base, query] = splitAtQuery(path);
  const pathSegments = dropOuterSlashes(base).split('/');
  const [pattern] = patterns.filter((candidate) => matches(candidate, pathSegments)).sort(compare);
  return pattern && { route: pattern.route, params: parseParameters(pattern, pathSegments, query) };
}
