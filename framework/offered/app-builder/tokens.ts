import {
  addPathToRoot,
  BOOLEAN_LITERAL_TAG,
  hasTag,
  makePathElement,
  NULL_LITERAL_TAG,
  NUMBER_LITERAL_TAG,
  PATH_ELEMENT_TAG,
  type PathElement,
  PIPE_FUNCTION_TAG,
  type PipeFunction,
  REG_EXP_LITERAL_TAG,
  SCOPE_WITH_PATH_TAG,
  type ScopeWithPath,
  type TokenOf,
  UNDEFINED_LITERAL_TAG,
} from '@framework/app-builder/dql/tokens';

export * from '@framework/app-builder/dql/tokens';

export const addPath = (name: string) => (root: ScopeWithPath) =>
  addPathToRoot(root)([makePathElement(name)]);

export const isNumberLiteral = hasTag<TokenOf<typeof NUMBER_LITERAL_TAG>>(NUMBER_LITERAL_TAG);
export const isBooleanLiteral = hasTag<TokenOf<typeof BOOLEAN_LITERAL_TAG>>(BOOLEAN_LITERAL_TAG);
export const isRegExpLiteral = hasTag<TokenOf<typeof REG_EXP_LITERAL_TAG>>(REG_EXP_LITERAL_TAG);
export const isNullLiteral = hasTag<TokenOf<typeof NULL_LITERAL_TAG>>(NULL_LITERAL_TAG);
export const isUndefinedLiteral = hasTag<TokenOf<typeof UNDEFINED_LITERAL_TAG>>(UNDEFINED_LITERAL_TAG);
export const isPathElement = hasTag<PathElement>(PATH_ELEMENT_TAG);
export const isScopeWithPath = hasTag<ScopeWithPath>(SCOPE_WITH_PATH_TAG);
export const isPipeFunction = hasTag<PipeFunction>(PIPE_FUNCTION_TAG);
