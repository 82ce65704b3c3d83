import { evaluate, evaluateText } from '@framework/app-builder/dql/resolve/evaluate';
import { getPaths } from '@framework/app-builder/dql/resolve/getPaths';
import { isExpression } from '@framework/app-builder/dql/resolve/isToken';
import { addContext } from '@framework/app-builder/dql/resolve/readData';
import {
  ensurePureExpression,
  isPureExpression,
  isSimpleExpression,
  isStatic,
  makeStringResolver,
  quotedStringLiteralTokenParser,
} from './expressions';
import { formatAST } from './formatAST';

/** All functions of the data query language in one object. */
export const Parser = {
  Tools: {
    isExpression,
    isPureExpression,
    ensurePureExpression,
    isSimpleExpression,
    isStatic,
    getPaths,
  },
  formatAST,
  quotedStringLiteralTokenParser,
  makeStringResolver,
  evaluate,
  evaluateText,
  addContext,
};
