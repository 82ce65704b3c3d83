import { formatScope } from '@framework/app-builder/dql/resolve/readData';
import type { DqlExpression, DqlToken, PipeFunction, ScopeWithPath } from '@framework/app-builder/dql/tokens';

/**
 * Quotes a text. A backslash at its end would escape the closing single quote, so the end is then put in double quotes:
 * adjacent quoted pieces are read as one text.
 */
function quote(text: string): string {
  if (!text.includes('"')) return `"${text}"`;
  const end = text.endsWith('\\') ? text.lastIndexOf('"') + 1 : text.length;
  const single = `'${text.slice(0, end).replaceAll("'", "\\'")}'`;
  return end < text.length ? `${single}"${text.slice(end)}"` : single;
}

/** A name that needs no quotes in an expression. */
const IDENTIFIER_REGEX_WHOLE_WORD = /^(?!(?:true|false|null|undefined)$)[A-Za-z_]\w*$/;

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

function formatRoot({ dataContext, paths }: ScopeWithPath): string {
  const scope = formatScope(dataContext);
  // The nearest value needs no scope, unless the path starts with a position.
  const isImplied = scope === '$this' && paths[0] && !/^\d/.test(paths[0].name);
  return join(isImplied ? '' : scope, paths.map(({ name }) => formatName(name)).reduce(join, ''));
}

function formatOperand(token: DqlToken): string {
  switch (token._tag) {
    case 'StringLiteral':
      return quote(token.value);
    case 'NumberLiteral':
    case 'BooleanLiteral':
      return String(token.value);
    case 'RegExpLiteral':
      return `/${token.value.source}/${token.value.flags}`;
    case 'NullLiteral':
      return 'null';
    case 'UndefinedLiteral':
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
    .map((token) =>
      token._tag === 'StringLiteral' && token.pipes.length === 0 ? token.value : formatGroup(token),
    )
    .join('');
