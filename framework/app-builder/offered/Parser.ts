import { evaluateDataRoots, getDataRoots } from '../dql/resolve/dataRoots';
import { isExpression } from '../dql/resolve/isExpression';
import { addContext } from '../dql/resolve/ResolverContext';
import {
  makeRawDataResolver,
  makeResolver,
  resolveToData,
  resolveToJoinedString,
} from '../dql/resolve/resolvers';
import { formatAST } from '../dql/text/formatAST';
import {
  composeLens,
  ensurePureExpression,
  fromPath,
  id,
  isPureExpression,
  isSimpleExpression,
  isStatic,
  makeStringResolver,
  quotedStringLiteralTokenParser,
} from './expressions';
import { getPipesMap } from './pipes';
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
