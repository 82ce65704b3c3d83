import { isObject } from '@framework/guards/isObject';
import { createElement, type ElementType } from 'react';

type Props = Record<string, unknown>;

/** What a component hands on to a part of it is named so. */
const FOR_A_PART = /Props$|^selectableRow$/;

const dropNullsIn = (value: unknown): unknown =>
  Array.isArray(value) ? value.map(dropNullsIn) : isObject(value) ? dropNulls(value) : value;

/** The properties that hold something. */
export function dropNulls(props: Props): Props {
  const given = Object.entries(props).filter(([, value]) => value !== null);
  return Object.fromEntries(
    given.map(([name, value]) => [name, FOR_A_PART.test(name) ? dropNullsIn(value) : value]),
  );
}

/**
 * The same components, to which a property that is `null` counts as one that was not given: a page's layout comes as
 * JSON, which has no other word for that.
 */
export const takeNulls = <Kit extends Record<string, ElementType>>(kit: Kit): Kit =>
  new Proxy(kit, {
    // A component's own module runs when it is first drawn.
    get: (_, name) => (props: Props) => createElement(Reflect.get(kit, name), dropNulls(props)),
  });
