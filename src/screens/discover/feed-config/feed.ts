import { registerFeedHandlers } from '@framework/engagement/feedHandlers';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { lazyComponent } from '@platform/network/lazyComponent';
import { logSentryError } from '@/core/logging/crashReports';
import { getDataFromError } from '@/core/logging/dataFromError';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { i18n, keys } from '@/i18n/i18n';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { authStatusSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';
import { reportToAnalytics } from './reportToAnalytics';

/** Returns whether the attributes of a signed-in member are still missing. The tier is the last one to arrive. */
const areMemberAttributesPending = () =>
  authStatusSelector(store.getState()) === 'authenticated' && getTarvikUserAttributes().Tier === undefined;

// Screens import the feed from here, because this module runs only once one of its exports is used.
export { TarvikFeed, TarvikStacked, TarvikStory } from '@framework/engagement';
export { TarvikService };

registerFeedHandlers({
  handleAnalytics: reportToAnalytics,
  // A feed without posts is not a failure.
  handleError: (code, failure) =>
    failure !== undefined && logSentryError(failure, code, { data: getDataFromError(failure) }),
  areAttributesLoading: areMemberAttributesPending,
  getLanguage: () => i18n.currentLocale(),
  translate: (word) => i18n.string(keys.feed[word]),
  ZoomView: lazyComponent(async () => ({
    default: (await import('@/components/ui/ImageZoomModal/ImageZoomModal')).ImageZoomModal,
  })),
  storageKeys: Object.values(AsyncStorageKeys),
});

/** Sets the values for the placeholders in the feed's text. `null` removes a value. */
export function updateTarvikLocalDynamicData(values: Readonly<Record<string, unknown>>): void {
  TarvikService.localDynamicData = values;
}

export const boolToWord = (value: unknown, yes = 'Yes', no = 'No'): string => (value ? yes : no);
