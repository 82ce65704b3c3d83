import Tarvik from '@framework/engagement';
import { registerAppKeys } from '@framework/engagement/blocks/interactive/keptAnswers';
import { portalComponents } from '@framework/engagement/portals';
import { registerWords } from '@framework/engagement/render/words';
import { registerZoomView } from '@framework/engagement/render/zoomView';
import { env } from '@framework/env/env';
import { lateComponent } from '@platform/lateComponent';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { i18n, keys } from '@/i18n/i18n';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { authStatusSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';
import { reportToAnalytics } from './reportToAnalytics';

export { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';

/** Their tier comes last of what the feed is told of them. */
const isMemberComing = () =>
  authStatusSelector(store.getState()) === 'authenticated' && getTarvikUserAttributes().Tier === undefined;

/** The app's feed, set up as the app starts. */
export const { TarvikFeed, TarvikService, TarvikStacked, TarvikStory } = Tarvik({
  appId: env.engagementFeeds.appId,
  handleAnalytics: reportToAnalytics,
  isReaderComing: isMemberComing,
  portalComponents,
});

registerAppKeys(Object.values(AsyncStorageKeys));

registerWords({
  // Shoppers with a phone in another language are spoken to in "en-US".
  getLanguage: () => i18n.currentLocale().slice(0, 2),
  getWord: (word) => i18n.string(keys.feed[word]),
});

registerZoomView(
  lateComponent(async () => ({
    default: (await import('@/components/ui/ImageZoomModal/ImageZoomModal')).ImageZoomModal,
  })),
);

/** Has every feed on show load anew. */
export function refreshDiscover(): void {
  TarvikService.userAttributes = {};
}

/** What the feed's texts are filled with; null takes a value away. */
export function updateTarvikLocalDynamicData(values: Readonly<Record<string, unknown>>): void {
  TarvikService.localDynamicData = values;
}

export const boolToWord = (value: unknown, yes = 'Yes', no = 'No'): string => (value ? yes : no);
