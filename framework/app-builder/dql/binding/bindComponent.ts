import type { AppValues } from '@framework/app-builder/loader/AppValues';
import type { Reader } from '@framework/guards/readers';
import type { PressableProps } from '@platform/controls/pressable.types';
import type { ComponentType, FunctionComponent } from 'react';
import type { FlatListProps, ImageProps, TextInputProps, TextProps } from 'react-native';
import type { DqlExpression } from '../tokens';
import {
  type Binding,
  bindElements,
  bindEntries,
  bindList,
  bindPlain,
  bindText,
  booleanBinding,
  numberBinding,
  type RecordType,
  unknownBinding,
  type ValueType,
} from './bindings';
import type { PageComponent, PageProps } from './PageComponent';
import { withConditional } from './withConditional';
import { withData } from './withData';

type Names<P> = readonly (keyof P & string)[];
type TypesByProp<P, D = ValueType> = { readonly [K in keyof P]?: D };

/** Props that `readViewProp` reads by name, and those that the app sets on a component. */
type KnownProp =
  | keyof AppValues
  | keyof FlatListProps<unknown>
  | keyof ImageProps
  | keyof PressableProps
  | keyof TextInputProps
  | keyof TextProps
  | (typeof COMMON_TEXT_PROPS)[number]
  | 'collapsible'
  | 'headers'
  | `${'on' | 'render'}${string}`
  | `${string}${'Color' | 'Component' | 'DataSet' | 'Height' | 'Style' | 'Width' | 'dataSet'}`;

/**
 * The types of a component's own props, which may contain expressions. Props that views have as well can be omitted.
 */
type Bindings<P> = {
  /**
   * A prop that is a single expression is an empty text if the expression fails. Within a longer text, "!error"
   * replaces an expression that fails.
   */
  readonly text?: Names<P>;
  /**
   * Like `text`, but a single expression that fails returns "!error", too. For components that must detect the failure.
   */
  readonly textOrError?: Names<P>;
  readonly number?: Names<P>;
  readonly boolean?: Names<P>;
  readonly unknown?: Names<P>;
  /** A single expression for a whole list. */
  readonly array?: TypesByProp<P>;
  /** A list of expressions, with the type of their values. */
  readonly expressionList?: TypesByProp<P>;
  /** A record that may contain expressions, with the types of their values. */
  readonly record?: TypesByProp<P, RecordType>;
  /** Props of any other type, each with its reader. They can't be expressions. */
  readonly plain?: { readonly [K in keyof P]?: Reader<P[K]> };
};

type NamesIn<L> = L extends readonly (infer K)[] ? K : never;
type ExpressionProp<B> = {
  [Kind in keyof B]: Kind extends 'array'
    ? keyof B[Kind]
    : Kind extends 'expressionList' | 'plain' | 'record'
      ? never
      : NamesIn<B[Kind]>;
}[keyof B];
type KeysOf<B, Kind extends string> = {
  [K in keyof B]: K extends Kind ? keyof B[K] : never;
}[keyof B];

/** Makes the compiler require every prop of the component that the bindings omit. */
type Complete<P, B> = [Missing<P, B>] extends [never] ? unknown : { plain: Record<Missing<P, B>, Reader> };
type Missing<P, B> = Exclude<
  keyof P,
  KnownProp | ExpressionProp<B> | KeysOf<B, 'expressionList' | 'plain' | 'record'>
>;

/** The props of a component as pages may set them. */
type Bindable<P, B> = {
  [K in keyof P]: K extends ExpressionProp<B> | (typeof COMMON_TEXT_PROPS)[number]
    ? P[K] | DqlExpression
    : K extends KeysOf<B, 'expressionList'>
      ? P[K] | readonly DqlExpression[]
      : K extends KeysOf<B, 'record'>
        ? P[K] | { readonly [E in keyof P[K]]: P[K][E] | DqlExpression }
        : P[K];
} & {
  /** The component is rendered only if this value is truthy. */
  if?: unknown;
  /** Without an `if`, the component is rendered only if this value is falsy. */
  else?: unknown;
  /** The slot of the parent in which the component is rendered. */
  slot?: string;
};

/** Text props that many components have, and that may be expressions on all of them. */
const COMMON_TEXT_PROPS = ['accessibilityHint', 'accessibilityLabel', 'instanceId', 'nativeID'] as const;

const bindAll = (binding: Binding, names: readonly string[] = []) => names.map((name) => [name, binding]);

const bindEach = <D>(bind: (option: D) => Binding, options: Readonly<Record<string, D | undefined>> = {}) =>
  Object.entries(options).flatMap(([name, option]) => (option ? [[name, bind(option)]] : []));

/**
 * Makes a component bindable to a page's data: its props are replaced by the values of their expressions. `if` and
 * `else` are evaluated first, and a hidden component evaluates nothing else.
 */
export function bindComponent<P extends object, const B extends Bindings<P>>(
  Base: ComponentType<P>,
  bindings: B & Complete<P, B>,
): FunctionComponent<Bindable<P, B>>;
export function bindComponent(Base: PageComponent, bindings: Bindings<PageProps>): PageComponent {
  const byName = Object.fromEntries([
    ...bindAll(bindText(), COMMON_TEXT_PROPS),
    ...bindAll(bindText(''), bindings.text),
    ...bindAll(bindText('!error'), bindings.textOrError),
    ...bindAll(numberBinding, bindings.number),
    ...bindAll(booleanBinding, bindings.boolean),
    ...bindAll(unknownBinding, bindings.unknown),
    ...bindEach(bindList, bindings.array),
    ...bindEach(bindElements, bindings.expressionList),
    ...bindEach(bindEntries, bindings.record),
    ...bindEach(bindPlain, bindings.plain),
  ]);
  return withConditional()(withData(byName)(Base));
}
