import type { DqlExpression, DqlToken, ScopeWithPath } from '../tokens';
import { isToken } from './isToken';

/**
 * Returns the key of a path. Paths to the same value have the same key, regardless of the order of their properties.
 */
function getKey({ dataContext, paths }: ScopeWithPath): string {
  const scope =
    dataContext._tag === 'TaggedIndexedContext'
      ? [dataContext.value.tag, dataContext.value.index ?? 0]
      : [('value' in dataContext && dataContext.value) || 0];
  return JSON.stringify([dataContext._tag, scope, paths.map(({ name }) => name)]);
}

function collectPaths(token: DqlToken, found: Map<string, ScopeWithPath>): void {
  if (token._tag === 'MergeField') {
    const key = getKey(token.value);
    if (!found.has(key)) found.set(key, token.value);
  }
  for (const { args } of token.pipes) {
    for (const argument of args) collectPaths(argument, found);
  }
}

/** Lists the paths of all values that an expression reads, without duplicates, in the order of reading. */
export function getPaths(expression: DqlExpression): ScopeWithPath[] {
  const found = new Map<string, ScopeWithPath>();
  for (const token of expression) {
    if (isToken(token)) collectPaths(token, found);
  }
  return [...found.values()];
}
