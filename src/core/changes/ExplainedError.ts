/**
 * A failure with words for the shopper, such as the reason for which a service refuses what they want. It doesn't prove that
 * nothing was changed: `NoAnswer` is a kind of it.
 */
export class ExplainedError extends Error {
  override readonly name = 'ExplainedError';

  constructor(
    /** The words. What passes the failure on may put its own before the `message`. */
    readonly reason: string,
    /** The faults of single form fields, by the fields' names. */
    readonly fields: Readonly<Record<string, string>> = {},
  ) {
    super(reason);
  }
}
