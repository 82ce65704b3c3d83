import type { DqlToken, Operand, Scope } from '../dql/tokens';

/* Creates the tokens of expressions. To get them from a text, use `bind`. */

const toToken = (operand: Operand): DqlToken => ({ ...operand, pipes: [] });

export const text = (value: string) => toToken({ _tag: 'StringLiteral', value });
export const number = (value: number) => toToken({ _tag: 'NumberLiteral', value });
export const boolean = (value: boolean) => toToken({ _tag: 'BooleanLiteral', value });
export const regExp = ({ flags, source }: RegExp) =>
  toToken({ _tag: 'RegExpLiteral', value: { source, flags } });
export const nothing = (_tag: 'NullLiteral' | 'UndefinedLiteral') => toToken({ _tag });

export const parent = (value: number): Scope => ({ _tag: 'IndexedContext', value });
export const tagged = (tag: string, index = 0): Scope => ({
  _tag: 'TaggedIndexedContext',
  value: { index, tag },
});

/** Reads a path from a scope, or from "$this". */
export const field = (scope: Scope, ...names: readonly string[]) => {
  const paths = names.map((name) => ({ _tag: 'PathElement', name }) as const);
  return toToken({ _tag: 'MergeField', value: { _tag: 'Root', dataContext: scope, paths } });
};
export const thisField = (...names: readonly string[]) => field(parent(0), ...names);

export const piped = (token: DqlToken, name: string, ...args: readonly DqlToken[]): DqlToken => ({
  ...token,
  pipes: [...token.pipes, { _tag: 'PipeFunction', name, args }],
});
