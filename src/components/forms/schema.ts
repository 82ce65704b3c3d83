export type Check = {
  /** Also gets the other fields: what counts may depend on the country, say. */
  passes: (value: string, values: Readonly<Record<string, string>>) => boolean;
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

/** What is sent: blanks at the ends are nothing that the shopper means. */
export function trimValues<Name extends string>(values: Record<Name, string>): Record<Name, string> {
  const trimmed = { ...values };
  for (const name in values) trimmed[name] = values[name].trim();
  return trimmed;
}

/** The message of each failing field's first failing check. Values are checked as they are sent. */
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
