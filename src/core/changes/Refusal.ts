/**
 * A failure with words for the shopper: why a service, or the app itself, refuses what they want. `NoAnswer` is a kind of it,
 * so a `Refusal` doesn't prove that nothing was changed.
 */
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
