import { array, constrained, record, string, unknown } from '@framework/app-builder/dql/pipes/descriptors';
import { isObject } from '@framework/guards/isObject';

const kinds = [
  record({ id: string, title: string }),
  record({ id: string, label: string }),
  record({ value: string, title: string }),
  record({ value: string, label: string }),
];

/** What data must look like for a radio group to offer it. */
export const valuesRuntype = constrained(array(unknown), (values) =>
  values.every((value) => kinds.some(({ guard }) => guard(value))),
);

/** What a page's builder has written by hand may also be plain texts. */
export function toOption(element: unknown) {
  const { id, label, title, value } = isObject(element) ? element : {};
  return { value: id ?? value ?? '', label: label ?? title ?? element };
}
