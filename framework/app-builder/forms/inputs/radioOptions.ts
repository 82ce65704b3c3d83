import { array, constrained, record, unknown } from '@framework/app-builder/dql/pipes/descriptors';
import { isObject } from '@framework/guards/isObject';
import { text } from '@framework/guards/readers';

/** Shops give their ids as numbers, too. */
const word = constrained(unknown, (value) => text(value) !== undefined);

const kinds = [
  record({ id: word, title: word }),
  record({ id: word, label: word }),
  record({ value: word, title: word }),
  record({ value: word, label: word }),
];

/** What data must look like for a radio group to offer it. */
export const valuesRuntype = constrained(array(unknown), (values) =>
  values.every((value) => kinds.some(({ guard }) => guard(value))),
);

/** What a page's builder has written by hand may also be plain texts. */
export function toOption(element: unknown) {
  const { id, label, title, value } = isObject(element) ? element : { value: element };
  // The form holds texts.
  return { value: text(id ?? value) ?? '', label: label ?? title ?? element };
}
