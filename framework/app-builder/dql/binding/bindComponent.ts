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

/** The props that a page may give as expressions, by what they come to. All others are taken as they are. */
type Bindings<P> = {
  /** One that fails as a whole is empty. Within a text, "!error" stands for what failed. */
  readonly text?: Names<P>;
  /** The same, but one that fails as a whole is "!error" too: for components that must know. */
  readonly markedText?: Names<P>;
  readonly number?: Names<P>;
  readonly boolean?: Names<P>;
  readonly unknown?: Names<P>;
  /** One expression for a list. */
  readonly array?: Definitions<P>;
  /** A list of expressions, with what each of them comes to. */
  readonly multiArray?: Definitions<P>;
  /** A record with expressions among its entries, with what each of them comes to. */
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
export type Bindable<P, B> = {
  [K in keyof P]: K extends Whole<B> | (typeof LABELS)[number]
    ? P[K] | DqlExpression
    : K extends KeysOf<B, 'multiArray'>
      ? P[K] | readonly DqlExpression[]
      : K extends KeysOf<B, 'record'>
        ? P[K] | { readonly [E in keyof P[K]]: P[K][E] | DqlExpression }
        : P[K];
} & {
  /** It is drawn only if this comes to something. */
  if?: unknown;
  /** Without an `if`: it is drawn only if this comes to nothing. */
  else?: unknown;
  /** Where the part around it puts it. */
  slot?: string;
};

/** Props of all parts, which may be expressions everywhere. */
const LABELS = ['accessibilityHint', 'accessibilityLabel', 'nativeID'] as const;

const bindAll = (binding: Binding, names: readonly string[] = []) => names.map((name) => [name, binding]);

const defineAll = <D>(
  bind: (definition: D) => Binding,
  definitions: Readonly<Record<string, D | undefined>> = {},
) =>
  Object.entries(definitions).flatMap(([name, definition]) => (definition ? [[name, bind(definition)]] : []));

/**
 * Makes a component one that pages can bind to data. Its conditions are looked at first, and a part that is hidden
 * resolves nothing; then its props become what their expressions come to.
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
