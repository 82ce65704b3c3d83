import { isObject } from '@framework/guards/isObject';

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
