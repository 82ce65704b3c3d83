import Big from 'big.js';

const isReference = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isIterable = (value: object): value is Iterable<unknown> => Symbol.iterator in value;

const areListsEqual = (first: readonly unknown[], second: readonly unknown[]): boolean =>
  first.length === second.length && first.every((element, index) => isEqual(element, second[index]));

function areRecordsEqual(first: object, second: object): boolean {
  const keys = Object.keys(first);
  return (
    keys.length === Object.keys(second).length &&
    keys.every(
      (key) => Object.hasOwn(second, key) && isEqual(Reflect.get(first, key), Reflect.get(second, key)),
    )
  );
}

/** Returns whether two values are deeply equal. */
export function isEqual(first: unknown, second: unknown): boolean {
  if (first === second || Object.is(first, second)) return true;
  if (!isReference(first) || !isReference(second)) return false;
  if (Object.getPrototypeOf(first) !== Object.getPrototypeOf(second)) return false;
  if (first instanceof Date && second instanceof Date) return Object.is(first.getTime(), second.getTime());
  if (first instanceof Big && second instanceof Big) return first.eq(second);
  if (first instanceof RegExp) return String(first) === String(second);
  if (isIterable(first) && isIterable(second)) return areListsEqual([...first], [...second]);
  return areRecordsEqual(first, second);
}
