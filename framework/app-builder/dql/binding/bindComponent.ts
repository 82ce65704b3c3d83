import type { ComponentType, FunctionComponent } from 'react';
import type { DqlExpression } from '../tokens';
import {
  type Binding,
  bindElements,
  bindEntries,
  bindList,
  bindText,
  booleanBinding,
  type Definition,
  numberBinding,
  type RecordDefinition,
  unknownBinding,
} from './bindings';
import type { PageComponent, PageProps } from './PageComponent';
import { withConditional } from './withConditional';
import { withData } from './withData';

type Names<P> = readonly (keyof P & string)[];
type Definitions<P, D = Definition> = { readonly [K in keyof P]?: D };

/**
 * The props that a page may give as expressions, by the kind of value that the component needs. All other props are
 * taken as they are.
 */
type Bindings<P> = {
  /**
   * An expression that fails as a whole gives an empty text. Within a longer text, "!error" stands for the part that
   * failed.
   */
  readonly text?: Names<P>;
  /**
   * As `text`, but an expression that fails as a whole gives "!error", too. For components that must know of the
   * failure.
   */
  readonly markedText?: Names<P>;
  readonly number?: Names<P>;
  readonly boolean?: Names<P>;
  readonly unknown?: Names<P>;
  /** One expression for a whole list. */
  readonly array?: Definitions<P>;
  /** A list of expressions, with the type that their values must have. */
  readonly multiArray?: Definitions<P>;
  /** A record with expressions among its entries, with the types that their values must have. */
  readonly record?: Definitions<P, RecordDefinition>;
};

type NamesIn<L> = L extends readonly (infer K)[] ? K : never;
type Whole<B> = {
  [Kind in keyof B]: Kind extends 'array'
    ? keyof B[Kind]
    : Kind extends 'multiArray' | 'record'
      ? never
      : NamesIn<B[Kind]>;
}[keyof B];
type KeysOf<B, Kind extends string> = B extends { readonly [K in Kind]: infer D } ? keyof D : never;

/** A component's props as a page may give them. */
type Bindable<P, B> = {
  [K in keyof P]: K extends Whole<B> | (typeof LABELS)[number]
    ? P[K] | DqlExpression
    : K extends KeysOf<B, 'multiArray'>
      ? P[K] | readonly DqlExpression[]
      : K extends KeysOf<B, 'record'>
        ? P[K] | { readonly [E in keyof P[K]]: P[K][E] | DqlExpression }
        : P[K];
} & {
  /** The component is drawn only if this value is truthy. */
  if?: unknown;
  /** Without an `if`, the component is drawn only if this value is falsy. */
  else?: unknown;
  /** The slot of the surrounding part in which the component is shown. */
  slot?: string;
};

/** Props that may be expressions on every component. */
const LABELS = ['accessibilityHint', 'accessibilityLabel', 'nativeID'] as const;

const bindAll = (binding: Binding, names: readonly string[] = []) => names.map((name) => [name, binding]);

const defineAll = <D>(
  bind: (definition: D) => Binding,
  definitions: Readonly<Record<string, D | undefined>> = {},
) =>
  Object.entries(definitions).flatMap(([name, definition]) => (definition ? [[name, bind(definition)]] : []));

/**
 * Makes a component that pages can bind to data. Its `if` and `else` are looked at first, and a hidden component
 * evaluates nothing else. Then its props become the values of their expressions.
 */
export function bindComponent<P extends object, const B extends Bindings<P>>(
  Base: ComponentType<P>,
  bindings: B,
): FunctionComponent<Bindable<P, B>>;
export function bindComponent(Base: PageComponent, bindings: Bindings<PageProps>): PageComponent {
  const byName = Object.fromEntries([
    ...bindAll(bindText(), LABELS),
    ...bindAll(bindText(''), bindings.text),
    ...bindAll(bindText('!error'), bindings.markedText),
    ...bindAll(numberBinding, bindings.number),
    ...bindAll(booleanBinding, bindings.boolean),
    ...bindAll(unknownBinding, bindings.unknown),
    ...defineAll(bindList, bindings.array),
    ...defineAll(bindElements, bindings.multiArray),
    ...defineAll(bindEntries, bindings.record),
  ]);
  return withConditional()(withData(byName)(Base));
}
