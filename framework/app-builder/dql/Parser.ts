import { getPipesMap } from './pipes/registry';
import { evaluateDataRoots, getDataRoots } from './resolve/dataRoots';
import {
  ensurePureExpression,
  isExpression,
  isPureExpression,
  isSimpleExpression,
  isStatic,
} from './resolve/isExpression';
import { composeLens, fromPath, id } from './resolve/lens';
import { addContext } from './resolve/ResolverContext';
import {
  makeRawDataResolver,
  makeResolver,
  makeStringResolver,
  resolveToData,
  resolveToJoinedString,
} from './resolve/resolvers';
import { formatAST } from './text/formatAST';
import { quotedStringLiteralTokenParser } from './text/parse';
import * as Tokens from './tokens';

/** All functions of the data query language in one object. */
export const Parser = {
  Tokens,
  Tools: {
    isExpression,
    isPureExpression,
    ensurePureExpression,
    isSimpleExpression,
    isStatic,
    getDataRoots,
    evaluateDataRoots,
  },
  Lens: { fromPath, composeLens, id },
  getPipesMap,
  formatAST,
  quotedStringLiteralTokenParser,
  makeResolver,
  makeStringResolver,
  makeRawDataResolver,
  resolveToData,
  resolveToJoinedString,
  addContext,
};
