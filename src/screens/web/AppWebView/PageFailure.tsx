import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { i18n, keys } from '@/i18n/i18n';
import { ScreenError } from '@/navigation/ScreenError';

/** Covers a web page that failed to load. It reloads on "Retry", or when the shopper or the connection returns. */
export function PageFailure({ retry }: { retry: () => void }) {
  useRefetchOnResume(true, retry);
  return <ScreenError message={i18n.string(keys.errors.pageNotLoaded)} onRetry={retry} />;
}
