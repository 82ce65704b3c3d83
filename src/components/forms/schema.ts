import { toSingleLine } from '@/core/utilities/text';

export type Check = {
  /** Also gets the other values, since a check may depend on the country, for instance. */
  passes: (value: string, values: Readonly<Record<string, string>>) => boolean;
  /** The message if the value does not pass. */
  message: string;
};

/** Normalizes a field's value before it is checked and submitted. */
type Normalizer = (text: string) => string;

/**
 * The normalizers and checks of a form's fields. A field's first failing check sets its message. Create it when the
 * form opens, or its messages stay English.
 */
export type Schema<Name extends string> = { readonly [N in Name]?: readonly (Check | Normalizer)[] };

export const required = (message: string): Check => ({ message, passes: Boolean });

/** Checks a text against a pattern. An empty field passes: use `required` for that. */
export const matches = (pattern: RegExp, message: string): Check => ({
  message,
  passes: (value) => value === '' || pattern.test(value),
});

/** Creates a check from any function. It is called for empty fields too. */
export const meets = (passes: Check['passes'], message: string): Check => ({ message, passes });

/** Returns the values as they are checked and sent. */
export function normalizeValues<Name extends string>(
  schema: Schema<Name>,
  values: Record<Name, string>,
): Record<Name, string> {
  const normalized = { ...values };
  for (const name in values) {
    normalized[name] = toSingleLine(values[name]);
    for (const rule of schema[name] ?? [])
      if (typeof rule === 'function') normalized[name] = rule(normalized[name]);
  }
  return normalized;
}

/** Returns the message of each invalid field. */
export function getErrors<Name extends string>(
  schema: Schema<Name>,
  values: Record<Name, string>,
): ReadonlyMap<Name, string> {
  const errors = new Map<Name, string>();
  const normalized = normalizeValues(schema, values);
  for (const name in schema) {
    const checks = schema[name]?.flatMap((rule) => (typeof rule === 'function' ? [] : rule));
    const failing = checks?.find(({ passes }) => !passes(normalized[name], normalized));
    if (failing) errors.set(name, failing.message);
  }
  return errors;
}
