import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

/* Requests for several records at once. Their variables and responses are numbered: "handle0", "handle1". */

type Numbered<Of> = {
  [Key in keyof Of as Key extends `${infer Name}0` ? `${Name}${number}` : Key]: Of[Key];
};

/** The type of a document for several records, derived from that of the document for one. */
export type NumberedDocument<One> =
  One extends TypedDocument<infer Response, infer Variables>
    ? TypedDocument<Numbered<Response>, Numbered<Variables>>
    : never;

/** Returns an object with numbered keys for these values. */
export const createNumberedVariables = <Name extends string, Value>(name: Name, values: readonly Value[]) =>
  Object.fromEntries(values.map((value, index) => [`${name}${index}`, value])) as Record<
    `${Name}${number}`,
    Value
  >;
