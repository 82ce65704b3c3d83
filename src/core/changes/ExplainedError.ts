/**
 * A failure with a message for the shopper, such as a service's reason for a refusal. The change may still have been
 * made: `NoResponseError` is a subclass.
 */
export class ExplainedError extends Error {
  override readonly name = 'ExplainedError';

  constructor(
    /** The message to display. `message` may be longer, since callers that rethrow the error prepend their own text. */
    readonly userMessage: string,
    /** Errors of single form fields, by field name. */
    readonly fields: Readonly<Record<string, string>> = {},
  ) {
    super(userMessage);
  }
}
