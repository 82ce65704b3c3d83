import {
  BOOLEAN_LITERAL_TAG,
  type DqlExpression,
  type DqlToken,
  EXTERNAL_SCOPE_TAG,
  INDEXED_SCOPE_TAG,
  INSPECT_SCOPE_TAG,
  isStringLiteral,
  NULL_LITERAL_TAG,
  NUMBER_LITERAL_TAG,
  type PipeFunction,
  REG_EXP_LITERAL_TAG,
  ROOT_SCOPE_TAG,
  type ScopeWithPath,
  STRING_LITERAL_TAG,
  TAGGED_INDEXED_SCOPE_TAG,
  UNDEFINED_LITERAL_TAG,
} from '../tokens';
import { quote } from './quotes';

/** A name that needs no quotes in an expression. */
const IDENTIFIER_REGEX_WHOLE_WORD = /^(?!(?:true|false|null|undefined)$)[A-Za-z_]\w*$/;

/** Formats the scope of an expression, such as "$root". */
function formatScope({ dataContext, paths: [first] }: ScopeWithPath): string {
  switch (dataContext._tag) {
    case INSPECT_SCOPE_TAG:
      return '$inspect';
    case EXTERNAL_SCOPE_TAG:
      return '$external';
    case ROOT_SCOPE_TAG:
      return '$root';
    case TAGGED_INDEXED_SCOPE_TAG: {
      const { index = 0, tag } = dataContext.value;
      return `$(${tag}${index > 0 ? `[${index}]` : ''})`;
    }
    case INDEXED_SCOPE_TAG:
      if (dataContext.value) return `$parent[${dataContext.value}]`;
      return first && !/^\d/.test(first.name) ? '' : '$this';
    default:
      return '';
  }
}

function formatName(name: string): string {
  const [, position] = /^\s*([+-]?\d+)/.exec(name) ?? [];
  if (position) return `[${BigInt(position)}]`;
  if (IDENTIFIER_REGEX_WHOLE_WORD.test(name)) return name;
  // A name in single quotes would end at its first "']". With "" before the quotes, it is read like a text literal,
  // which may contain these characters.
  return name.includes("']") ? `[""${quote(name)}]` : `['${name}']`;
}

const join = (left: string, right: string): string =>
  left && right && !right.startsWith('[') ? `${left}.${right}` : left + right;

const formatRoot = (root: ScopeWithPath): string =>
  join(formatScope(root), root.paths.map(({ name }) => formatName(name)).reduce(join, ''));

function formatOperand(token: DqlToken): string {
  switch (token._tag) {
    case STRING_LITERAL_TAG:
      return quote(token.value);
    case NUMBER_LITERAL_TAG:
    case BOOLEAN_LITERAL_TAG:
      return String(token.value);
    case REG_EXP_LITERAL_TAG:
      return `/${token.value.source}/${token.value.flags}`;
    case NULL_LITERAL_TAG:
      return 'null';
    case UNDEFINED_LITERAL_TAG:
      return 'undefined';
    default:
      return formatRoot(token.value);
  }
}

const formatArgument = (token: DqlToken): string =>
  token.pipes.length === 0 ? formatOperand(token) : formatGroup(token);

const formatPipe = ({ args, name }: PipeFunction): string =>
  [name, ...args.map((argument) => `:${formatArgument(argument)}`)].join(' ');

const formatGroup = (token: DqlToken): string =>
  `{{ ${[formatOperand(token), ...token.pipes.map(formatPipe)].join(' | ')} }}`;

/** Formats an expression. The text parses into the same tokens again. */
export const formatAST = (expression: DqlExpression): string =>
  expression
    .map((token) => (isStringLiteral(token) && token.pipes.length === 0 ? token.value : formatGroup(token)))
    .join('');
