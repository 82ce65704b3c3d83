/** The codes of the errors that the feed reports to the app. */
export const TarvikError = {
  INVALID_APP_ID: 'INVALID_APP_ID',
  EMPTY_FEED: 'EMPTY_FEED',
  FETCH_FEED_ERROR: 'FETCH_FEED_ERROR',
  INVALID_POST_ID: 'INVALID_POST_ID',
} as const;

export type TarvikErrorCode = keyof typeof TarvikError;

/** Called with the code of an error, and its cause if there is one. */
export type HandleError = (code: TarvikErrorCode, failure?: unknown) => void;

/** Returns the error code that the app receives for a failed fetch. */
export const toErrorCode = (failure: unknown): TarvikErrorCode =>
  failure === 'invalid_id' ? TarvikError.INVALID_APP_ID : TarvikError.FETCH_FEED_ERROR;
