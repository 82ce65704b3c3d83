/** The failure of a change that a service has refused, with the reason in words for the shopper. */
export class Refusal extends Error {
  override readonly name = 'Refusal';

  constructor(
    readonly reason: string,
    /** The faults of single form fields, by the fields' names. */
    readonly fields: Readonly<Record<string, string>> = {},
  ) {
    super(reason);
  }
}
