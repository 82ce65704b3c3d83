import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { i18n, keys } from '@/i18n/i18n';
import { ScreenFault } from '@/navigation/ScreenFault';

/** Covers a web page that failed to load. It reloads on "Retry", or when the shopper or the connection returns. */
export function PageFailure({ retry }: { retry: () => void }) {
  useRefetchOnResume(true, retry);
  return <ScreenFault message={i18n.string(keys.errors.pageNotLoaded)} onRetry={retry} />;
}
