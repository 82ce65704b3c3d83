import { array, constrained, record, unknown } from '@framework/app-builder/dql/pipes/descriptors';
import { isObject } from '@framework/guards/isObject';
import { text } from '@framework/guards/readers';

/** A text or a number in an option of a radio group. Some shops have numbers as ids. */
const word = constrained(unknown, (value) => text(value) !== undefined);

const kinds = [
  record({ id: word, title: word }),
  record({ id: word, label: word }),
  record({ value: word, title: word }),
  record({ value: word, label: word }),
];

/** The form that data must have so that a radio group can offer them as its options. */
export const valuesRuntype = constrained(array(unknown), (values) =>
  values.every((value) => kinds.some(({ guard }) => guard(value))),
);

/** Reads an option of a radio group. Options that are written into the page itself may also be plain texts. */
export function toOption(element: unknown) {
  const { id, label, title, value } = isObject(element) ? element : { value: element };
  // The form holds only texts.
  return { value: text(id ?? value) ?? '', label: label ?? title ?? element };
}
