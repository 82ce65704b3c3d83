import { useEffect } from 'react';
import type { FeedAnalyticsRecord, Reporters } from '../service/Reporters';
import type { TarvikErrorCode } from '../service/TarvikError';

export type OwnReporters = {
  handleAnalytics?: (record: FeedAnalyticsRecord) => void;
  handleError?: (code: TarvikErrorCode) => void;
};

/** Replaces the feed's handlers for analytics and errors with the screen's own. They stay when the screen has gone. */
export function useReporters(
  reporters: Reporters,
  kind: 'feed' | 'story',
  { handleAnalytics, handleError }: OwnReporters,
): void {
  useEffect(
    () => reporters.replace(kind, handleAnalytics, handleError),
    [reporters, kind, handleAnalytics, handleError],
  );
}
