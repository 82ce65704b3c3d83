export type Check = {
  /** Also gets the other values, since a check may depend on the country, for instance. */
  passes: (value: string, values: Readonly<Record<string, string>>) => boolean;
  /** The text for the shopper when the value does not pass. */
  message: string;
};

/** The checks of a form's fields. The first failing check of a field gives its message. */
export type Schema<Name extends string> = { readonly [N in Name]?: readonly Check[] };

export const required = (message: string): Check => ({ message, passes: Boolean });

/** Checks a text against a pattern. An empty field passes: `required` is there for that. */
export const matches = (pattern: RegExp, message: string): Check => ({
  message,
  passes: (value) => value === '' || pattern.test(value),
});

/** Makes a check from any function. It is called for empty fields too. */
export const meets = (passes: Check['passes'], message: string): Check => ({ message, passes });

/**
 * Makes a schema outside of `useForm`. Call it when the form opens, since messages that are read earlier stay English.
 */
export const defineSchema = <Name extends string>(fields: Schema<Name>): Schema<Name> => fields;

/** The values without blanks at their ends, as they are checked and sent. */
export function trimValues<Name extends string>(values: Record<Name, string>): Record<Name, string> {
  const trimmed = { ...values };
  for (const name in values) trimmed[name] = values[name].trim();
  return trimmed;
}

/** The message of each faulty field. */
export function getErrors<Name extends string>(
  schema: Schema<Name>,
  values: Record<Name, string>,
): ReadonlyMap<Name, string> {
  const errors = new Map<Name, string>();
  const sent = trimValues(values);
  for (const name in schema) {
    const failing = schema[name]?.find(({ passes }) => !passes(sent[name], sent));
    if (failing) errors.set(name, failing.message);
  }
  return errors;
}
