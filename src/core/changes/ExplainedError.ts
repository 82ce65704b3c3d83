/**
 * A failure with words for the shopper, such as the reason for which a service refuses what they want. It doesn't prove that
 * nothing was changed: `NoResponse` is a kind of it.
 */
export class ExplainedError extends Error {
  override readonly name = 'ExplainedError';

  constructor(
    /** The `message` may have more: what passes the failure on puts its own words before it. */
    readonly words: string,
    /** The faults of single form fields, by the fields' names. */
    readonly fields: Readonly<Record<string, string>> = {},
  ) {
    super(words);
  }
}
