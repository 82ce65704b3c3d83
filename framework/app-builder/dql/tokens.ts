/** The parsed form of a text in the data query language. It is plain data, and pages contain it in this form. */
export type DqlExpression = readonly DqlToken[];

/** A value, and the pipes that it passes through. */
export type DqlToken = Operand & { readonly pipes: readonly PipeFunction[] };

export type Operand =
  | { readonly _tag: 'StringLiteral'; readonly value: string }
  | { readonly _tag: 'NumberLiteral'; readonly value: number }
  | { readonly _tag: 'BooleanLiteral'; readonly value: boolean }
  | { readonly _tag: 'RegExpLiteral'; readonly value: { readonly source: string; readonly flags: string } }
  | { readonly _tag: 'NullLiteral' | 'UndefinedLiteral' }
  /** Reads data, such as `$this.title`. */
  | { readonly _tag: 'MergeField'; readonly value: ScopeWithPath };

/** A pipe in an expression: its name, and its arguments, which may also have pipes. */
export type PipeFunction = {
  readonly _tag: 'PipeFunction';
  readonly name: string;
  readonly args: readonly DqlToken[];
};

/** The path that an expression reads, starting at the value that its scope selects. */
export type ScopeWithPath = {
  readonly _tag: 'Root';
  readonly dataContext: Scope;
  readonly paths: readonly PathElement[];
};

export type PathElement = { readonly _tag: 'PathElement'; readonly name: string };

/** Selects a value that an ancestor provides. In expressions written by hand, a missing number means 0. */
export type Scope =
  /** `$parent[1]`, or `$this` for the nearest value. */
  | { readonly _tag: 'IndexedContext'; readonly value?: number }
  /** `$(ProductZone[1])`, which counts only the values with this tag. */
  | {
      readonly _tag: 'TaggedIndexedContext';
      readonly value: { readonly index?: number; readonly tag: string };
    }
  /** `$root`, `$external` and `$inspect`. The last two have no value in this app. */
  | { readonly _tag: 'RootContext' | 'ExternalContext' | 'InspectContext' };

/** The maximum nesting of arguments: more than any author needs, and safe for any call stack. */
export const MAX_NESTING = 100;
