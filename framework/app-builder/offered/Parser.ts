import { getPipesMap } from '../dql/pipes/registry';
import { evaluateDataRoots, getDataRoots } from '../dql/resolve/dataRoots';
import {
  ensurePureExpression,
  isExpression,
  isPureExpression,
  isSimpleExpression,
  isStatic,
} from '../dql/resolve/isExpression';
import { composeLens, fromPath, id } from '../dql/resolve/lens';
import { addContext } from '../dql/resolve/ResolverContext';
import {
  makeRawDataResolver,
  makeResolver,
  makeStringResolver,
  resolveToData,
  resolveToJoinedString,
} from '../dql/resolve/resolvers';
import { formatAST } from '../dql/text/formatAST';
import { quotedStringLiteralTokenParser } from '../dql/text/parse';
import * as Tokens from '../dql/tokens';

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
