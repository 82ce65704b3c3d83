/**
 * A failure with a message for the shopper, such as the service's reason for a refusal. It doesn't prove that nothing
 * was changed: `NoResponse` is a subclass.
 */
export class ExplainedError extends Error {
  override readonly name = 'ExplainedError';

  constructor(
    /**
     * The text for the shopper. `message` may be longer, since callers that rethrow the error prepend their own text.
     */
    readonly words: string,
    /** Errors of single form fields, by field name. */
    readonly fields: Readonly<Record<string, string>> = {},
  ) {
    super(words);
  }
}
