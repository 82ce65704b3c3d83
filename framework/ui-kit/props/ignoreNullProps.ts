import { isObject } from '@framework/guards/isObject';
import { createElement, type ElementType } from 'react';

type Props = Record<string, unknown>;

/** The names of props that contain the props of a nested component. */
const NESTED_PROPS = /Props$|^selectableRow$/;

const dropNullsIn = (value: unknown): unknown =>
  Array.isArray(value) ? value.map(dropNullsIn) : isObject(value) ? dropNulls(value) : value;

/** Returns the props without those that are `null`. */
export function dropNulls(props: Props): Props {
  const definedProps = Object.entries(props).filter(([, value]) => value !== null);
  return Object.fromEntries(
    definedProps.map(([name, value]) => [name, NESTED_PROPS.test(name) ? dropNullsIn(value) : value]),
  );
}

/** Wraps components, so that a `null` prop counts as missing. Published pages are JSON, which has no `undefined`. */
export const ignoreNullProps = <Kit extends Record<string, ElementType>>(kit: Kit): Kit =>
  new Proxy(kit, {
    // A component's module is loaded when the component is first rendered.
    get: (_, name) => (props: Props) => createElement(Reflect.get(kit, name), dropNulls(props)),
  });
