/** A service has refused a change, and said why in words that the shopper can use. */
export class Refusal extends Error {
  override readonly name = 'Refusal';

  constructor(
    readonly reason: string,
    /** What is wrong with single fields of a form, by their names. */
    readonly fields: Readonly<Record<string, string>> = {},
  ) {
    super(reason);
  }
}
