import { useEffect } from 'react';
import type { FeedAnalyticsRecord, Reporters } from '../service/Reporters';
import type { TarvikErrorCode } from '../service/TarvikError';

export type OwnReporters = {
  handleAnalytics?: (record: FeedAnalyticsRecord) => void;
  handleError?: (code: TarvikErrorCode) => void;
};

/** A screen's own handlers take the place of those before them, for good. */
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
