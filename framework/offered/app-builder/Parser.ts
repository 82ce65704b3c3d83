import { getDataRoots } from '@framework/app-builder/dql/resolve/dataRoots';
import { evaluate, evaluateText } from '@framework/app-builder/dql/resolve/evaluate';
import { isExpression } from '@framework/app-builder/dql/resolve/isExpression';
import { addContext } from '@framework/app-builder/dql/resolve/ResolverContext';
import { formatAST } from '@framework/app-builder/dql/text/formatAST';
import {
  ensurePureExpression,
  isPureExpression,
  isSimpleExpression,
  isStatic,
  makeStringResolver,
  quotedStringLiteralTokenParser,
} from './expressions';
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
  },
  formatAST,
  quotedStringLiteralTokenParser,
  makeStringResolver,
  evaluate,
  evaluateText,
  addContext,
};
