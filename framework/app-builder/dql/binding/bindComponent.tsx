import { readEntries } from '@framework/guards/readers';
import { readViewProp } from '@framework/guards/viewProps';
import { isOk, ok } from '@framework/results/results';
import type { PressableProps } from '@platform/controls/pressable.types';
import type { ComponentType, FunctionComponent } from 'react';
import type { FlatListProps, ImageProps, TextInputProps, TextProps } from 'react-native';
import { evaluate } from '../resolve/evaluate';
import { getPaths } from '../resolve/getPaths';
import { isExpression } from '../resolve/isToken';
import type { DqlExpression } from '../tokens';
import { useExpressionData } from './context';
import { type PropType, resolveProp } from './resolveProp';

/** Text props that many components have, and that may be expressions on all of them. */
const commonTypes = {
  accessibilityHint: 'optionalText',
  accessibilityLabel: 'optionalText',
  instanceId: 'optionalText',
  nativeID: 'optionalText',
} as const;

/** Props that `readViewProp` reads by name. */
type KnownProp =
  | keyof FlatListProps<unknown>
  | keyof ImageProps
  | keyof PressableProps
  | keyof TextInputProps
  | keyof TextProps
  | keyof typeof commonTypes
  | 'collapsible'
  | 'headers'
  | `${'on' | 'render'}${string}`
  | `${string}${'Color' | 'Component' | 'DataSet' | 'Height' | 'Style' | 'Width' | 'dataSet'}`;

/** The types of a component's own props. Props that views have as well can be omitted. */
type PropTypes<P> = { readonly [K in Exclude<keyof P, KnownProp>]-?: PropType<P[K]> } & {
  readonly [K in keyof P & KnownProp]?: PropType<P[K]>;
};

/** The props that a page sets on a component. */
type PageProps<P> = { [K in keyof P]: P[K] | DqlExpression } & {
  /** The component is rendered only if this value is truthy. */
  if?: unknown;
  /** Without an `if`, the component is rendered only if this value is falsy. */
  else?: unknown;
  /** The slot of the parent in which the component is rendered. */
  slot?: string;
};

type AnyProps = Readonly<Record<string, unknown>>;

/** Evaluates the `if` or `else` of a component. A condition that fails hides the component. */
function useIsShown(props: AnyProps): boolean {
  const condition = props.if || props.else;
  const expression = isExpression(condition) ? condition : undefined;
  const context = useExpressionData(expression ? getPaths(expression) : []);
  if (!condition) return true;
  const result = expression ? evaluate(expression, context) : ok(condition);
  return isOk(result) && Boolean(result.ok) === Boolean(props.if);
}

/** Replaces expressions by their values, and converts all other props to the types that views accept. */
function useResolvedProps(types: ReadonlyMap<string, PropType>, props: AnyProps): AnyProps {
  const expressions = [...types].flatMap(([name, type]) => {
    const value = props[name];
    return typeof type !== 'function' && isExpression(value) ? [value] : [];
  });
  const context = useExpressionData(expressions.flatMap(getPaths));
  return readEntries(props, (name, value) => {
    const type = types.get(name);
    return type ? resolveProp(type, value, context) : readViewProp(name, value);
  });
}

/**
 * Makes a component usable on pages, whose props are untrusted and may be expressions. While its `if` or `else` hides
 * the component, its other props are not evaluated.
 */
export function bindComponent<P extends object>(
  Base: ComponentType<P>,
  propTypes: PropTypes<P>,
): FunctionComponent<PageProps<P>>;
export function bindComponent(Base: ComponentType<AnyProps>, propTypes: Record<string, PropType>) {
  const types = new Map<string, PropType>(Object.entries({ ...commonTypes, ...propTypes }));
  const Resolved = (props: AnyProps) => <Base {...useResolvedProps(types, props)} />;
  return (props: AnyProps) => (useIsShown(props) ? <Resolved {...props} /> : null);
}
