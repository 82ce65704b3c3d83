import { evaluateDataRoots, getDataRoots } from '@framework/app-builder/dql/resolve/dataRoots';
import { isExpression } from '@framework/app-builder/dql/resolve/isExpression';
import { addContext } from '@framework/app-builder/dql/resolve/ResolverContext';
import {
  makeRawDataResolver,
  makeResolver,
  resolveToData,
  resolveToJoinedString,
} from '@framework/app-builder/dql/resolve/resolvers';
import { formatAST } from '@framework/app-builder/dql/text/formatAST';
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
