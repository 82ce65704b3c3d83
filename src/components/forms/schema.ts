export type Check = {
  passes: (value: string) => boolean;
  /** What the shopper reads when the value does not pass. */
  message: string;
};

/** The checks of a form's fields, in the order in which their messages count. */
export type Schema<Name extends string> = { readonly [N in Name]?: readonly Check[] };

export const required = (message: string): Check => ({ message, passes: Boolean });

/** An empty field passes: whether it may be empty is for `required` to say. */
export const matches = (pattern: RegExp, message: string): Check => ({
  message,
  passes: (value) => value === '' || pattern.test(value),
});

/** A check of one's own. It is asked of empty fields, too. */
export const meets = (passes: Check['passes'], message: string): Check => ({ message, passes });

/** Makes a schema apart from its form. Do it when the form opens: messages that are read earlier stay English. */
export const defineSchema = <Name extends string>(fields: Schema<Name>): Schema<Name> => fields;

/** The message of each failing field's first failing check. */
export function getErrors<Name extends string>(
  schema: Schema<Name>,
  values: Record<Name, string>,
): ReadonlyMap<Name, string> {
  const errors = new Map<Name, string>();
  for (const name in schema) {
    const failing = schema[name]?.find(({ passes }) => !passes(values[name]));
    if (failing) errors.set(name, failing.message);
  }
  return errors;
}
