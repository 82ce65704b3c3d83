import { isObject } from '@framework/guards/isObject';

/** The parsed form of a text in the data query language. It is plain data, and pages contain it in this form. */
export type DqlExpression = readonly DqlToken[];

export const STRING_LITERAL_TAG = 'StringLiteral';
export const NUMBER_LITERAL_TAG = 'NumberLiteral';
export const BOOLEAN_LITERAL_TAG = 'BooleanLiteral';
export const REG_EXP_LITERAL_TAG = 'RegExpLiteral';
export const NULL_LITERAL_TAG = 'NullLiteral';
export const UNDEFINED_LITERAL_TAG = 'UndefinedLiteral';
export const PIPEABLE_SCOPE_WITH_PATH_TAG = 'MergeField';
export const SCOPE_WITH_PATH_TAG = 'Root';
export const PATH_ELEMENT_TAG = 'PathElement';
export const PIPE_FUNCTION_TAG = 'PipeFunction';
export const INDEXED_SCOPE_TAG = 'IndexedContext';
export const ROOT_SCOPE_TAG = 'RootContext';
/** Counts only the values with a tag, as in `$(ProductZone[1])`. `IndexedContext` counts all: `$parent[1]`. */
export const TAGGED_INDEXED_SCOPE_TAG = 'TaggedIndexedContext';
// Expressions may contain "$external" and "$inspect", but neither has a value in this app.
export const EXTERNAL_SCOPE_TAG = 'ExternalContext';
export const INSPECT_SCOPE_TAG = 'InspectContext';

/** The maximum nesting of arguments: more than any author needs, and safe for any call stack. */
export const MAX_NESTING = 100;

type Literal<Tag extends string, V> = {
  readonly _tag: Tag;
  readonly value: V;
  readonly pipes: readonly PipeFunction[];
};
type EmptyLiteral<Tag extends string> = Omit<Literal<Tag, never>, 'value'>;

export type DqlToken =
  | Literal<typeof STRING_LITERAL_TAG, string>
  | Literal<typeof NUMBER_LITERAL_TAG, number>
  | Literal<typeof BOOLEAN_LITERAL_TAG, boolean>
  | Literal<typeof REG_EXP_LITERAL_TAG, { readonly source: string; readonly flags: string }>
  | EmptyLiteral<typeof NULL_LITERAL_TAG>
  | EmptyLiteral<typeof UNDEFINED_LITERAL_TAG>
  | MergeField;

/** The part of an expression that reads data, such as `$this.title`. */
export type MergeField = Literal<typeof PIPEABLE_SCOPE_WITH_PATH_TAG, ScopeWithPath>;

/** A pipe in an expression: its name, and its arguments, which may also have pipes. */
export type PipeFunction = {
  readonly _tag: typeof PIPE_FUNCTION_TAG;
  readonly name: string;
  readonly args: readonly DqlToken[];
};

export type PathElement = { readonly _tag: typeof PATH_ELEMENT_TAG; readonly name: string };

/** The path that an expression reads, starting at the value that its scope selects. */
export type ScopeWithPath = {
  readonly _tag: typeof SCOPE_WITH_PATH_TAG;
  readonly dataContext: Scope;
  readonly paths: readonly PathElement[];
};

/** Selects a value that an ancestor provides. In expressions written by hand, a missing number means 0. */
export type Scope =
  | { readonly _tag: typeof INDEXED_SCOPE_TAG; readonly value?: number }
  | {
      readonly _tag: typeof TAGGED_INDEXED_SCOPE_TAG;
      readonly value: { readonly index?: number; readonly tag: string };
    }
  | { readonly _tag: typeof ROOT_SCOPE_TAG | typeof EXTERNAL_SCOPE_TAG | typeof INSPECT_SCOPE_TAG };

const literal = <const Tag extends string, V>(_tag: Tag, value: V): Literal<Tag, V> => ({
  _tag,
  value,
  pipes: [],
});

export const makeStringLiteral = (value: string) => literal(STRING_LITERAL_TAG, value);
export const makeNumberLiteral = (value: number) => literal(NUMBER_LITERAL_TAG, value);
export const makeBooleanLiteral = (value: boolean) => literal(BOOLEAN_LITERAL_TAG, value);
export const makeRegExpLiteral = ({ flags, source }: { source: string; flags: string }) =>
  literal(REG_EXP_LITERAL_TAG, { source, flags });
export const makeNullLiteral = () => ({ _tag: NULL_LITERAL_TAG, pipes: [] }) as const;
export const makeUndefinedLiteral = () => ({ _tag: UNDEFINED_LITERAL_TAG, pipes: [] }) as const;
export const makeMergeField = (value: ScopeWithPath): MergeField =>
  literal(PIPEABLE_SCOPE_WITH_PATH_TAG, value);

export const makePathElement = (name: string): PathElement => ({ _tag: PATH_ELEMENT_TAG, name });
export const makeParentScope = (level: number): Scope => ({ _tag: INDEXED_SCOPE_TAG, value: level });
export const makeThisScope = () => makeParentScope(0);
export const makeRootScope = (): Scope => ({ _tag: ROOT_SCOPE_TAG });
export const makeExternalScope = (): Scope => ({ _tag: EXTERNAL_SCOPE_TAG });
export const makeInspectScope = (): Scope => ({ _tag: INSPECT_SCOPE_TAG });
/** Selects a provided value by its tag: `$(ProductZone[1])` is that of the second nearest `ProductZone`. */
export const makeTaggedIndexedScope = (tag: string, index: number): Scope => ({
  _tag: TAGGED_INDEXED_SCOPE_TAG,
  value: { index, tag },
});
/** Refers to the whole value of a scope, without a path. */
export const makeEmptyRootToken = (dataContext: Scope = makeThisScope()): ScopeWithPath => ({
  _tag: SCOPE_WITH_PATH_TAG,
  dataContext,
  paths: [],
});

export const makePipeToken = (name: string, args: readonly DqlToken[]): PipeFunction => ({
  _tag: PIPE_FUNCTION_TAG,
  name,
  args,
});
export const addPathToRoot =
  (root: ScopeWithPath) =>
  (elements: readonly PathElement[]): ScopeWithPath => ({ ...root, paths: [...root.paths, ...elements] });
export const addPipes = <T extends DqlToken>(token: T, pipes: readonly PipeFunction[]): T => ({
  ...token,
  pipes: [...token.pipes, ...pipes],
});

export const hasTag =
  <T extends { readonly _tag: string }>(tag: T['_tag']) =>
  (value: unknown): value is T =>
    isObject(value) && value._tag === tag;

export type TokenOf<Tag extends DqlToken['_tag']> = Extract<DqlToken, { _tag: Tag }>;

export const isStringLiteral = hasTag<TokenOf<typeof STRING_LITERAL_TAG>>(STRING_LITERAL_TAG);
export const isMergeFieldLiteral = hasTag<MergeField>(PIPEABLE_SCOPE_WITH_PATH_TAG);

export function extractValueFromConstantLiteralToken(token: DqlToken): unknown {
  switch (token._tag) {
    case STRING_LITERAL_TAG:
    case NUMBER_LITERAL_TAG:
    case BOOLEAN_LITERAL_TAG:
      return token.value;
    case REG_EXP_LITERAL_TAG:
      return new RegExp(token.value.source, token.value.flags);
    case NULL_LITERAL_TAG:
      return null;
    default:
      return undefined;
  }
}
