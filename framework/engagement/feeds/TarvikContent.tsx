import { EngagementCompGhost } from '@framework/engagement/containers/EngagementCompGhost';
import { FeedContext, type FeedContextValue } from '@framework/engagement/containers/FeedContext';
import type { EngagementProps } from '@framework/engagement/render/rendererProps';
import { isTransient } from '@framework/http/isTransient';
import { useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useReportLoading } from '@platform/layout/loadingContext';
import {
  type ComponentType,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { FontLoaderService } from '../extensions/FontLoaderService';
import type { GlobalAppSettingsService } from '../extensions/GlobalAppSettingsService';
import type { PlausibleService } from '../extensions/PlausibleService';
import type { FeedConfig } from '../FeedConfig';
import { subscribe } from '../service/eventBus';
import type { FeedLoader } from '../service/FeedLoader';
import type { FeedAnalyticsRecord, Reporters } from '../service/Reporters';
import type { HandleError } from '../service/TarvikError';
import type { FeedService } from '../service/TarvikService';
import { type AppHandlers, useRendererHandlers } from './appHandlers';

/** The renderer and services shared by all feeds and stories of an app. */
export type TarvikDependencies = Pick<FeedConfig, 'areAttributesLoading'> & {
  EngagementComp: ComponentType<EngagementProps>;
  feedLoader: FeedLoader;
  fonts: FontLoaderService;
  plausibleService: PlausibleService;
  reporters: Reporters;
  service: FeedService;
  settings: GlobalAppSettingsService;
};

/** The handlers that a screen passes to its own feed or story. */
export type ScreenHandlers = AppHandlers & {
  handleAnalytics?: (record: FeedAnalyticsRecord) => void;
  handleError?: HandleError;
};

type Props = {
  content: EngagementProps;
  /** The screen's settings for the lists in the content. */
  context: FeedContextValue;
  handlers: ScreenHandlers;
  isLoading: boolean;
  kind: 'feed' | 'story';
  dependencies: TarvikDependencies;
  /** Passed for content that failed to load, and rendered in its place. */
  renderFailure?: () => ReactNode;
  renderGhost?: () => ReactNode;
  /** True for cached posts, which are rendered at once, even without their fonts. */
  isCached?: boolean;
  /** The button that closes a story, rendered over the skeleton, so that the shopper can leave while it loads. */
  backButtonWhileLoading?: ReactNode;
};

/** Renders the posts of a feed, or a story, and a skeleton while they load. */
export function TarvikContent({ content, context, handlers, kind, dependencies, ...props }: Props) {
  const { EngagementComp, plausibleService, reporters, service } = dependencies;
  const { handleAnalytics, handleError } = handlers;
  // The screen's handlers replace the previous ones, and remain after the screen has unmounted.
  useEffect(
    () => reporters.replaceHandlers(kind, handleAnalytics, handleError),
    [reporters, kind, handleAnalytics, handleError],
  );
  const isReady = useFonts(dependencies);
  const dynamicData = useSyncExternalStore(subscribeToDynamicData, () => service.localDynamicData);
  const rendererHandlers = useRendererHandlers(plausibleService, handlers);
  const isLoading = !props.renderFailure && !props.isCached && (props.isLoading || !isReady);
  useReportLoading({ isLoading });
  if (props.renderFailure) return props.renderFailure();
  if (isLoading) {
    return (
      <>
        {props.renderGhost ? props.renderGhost() : <Ghost />}
        {props.backButtonWhileLoading}
      </>
    );
  }
  return (
    <FeedContext value={context}>
      <View style={styles.frame}>
        <EngagementComp {...content} {...rendererHandlers} dynamicData={dynamicData} />
      </View>
    </FeedContext>
  );
}

const subscribeToDynamicData = (onChange: () => void) => subscribe('dynamicDataChanged', onChange).remove;

/** Whether the fonts have timed out once. Later content does not wait for them anymore. */
let haveFontsTimedOut = false;

/** Returns true once the content's settings and fonts have loaded, failed, or timed out. */
function useFonts({ fonts, settings }: TarvikDependencies): boolean {
  const [isReady, setReady] = useState(haveFontsTimedOut);
  // Until its fonts have loaded, content uses the system font.
  const { loadNow } = useLoadWithRetry(async () => {
    try {
      await settings.getGlobalAppSettings();
      await fonts.loadFonts();
      return 'done';
    } catch (failure) {
      // A font that the service doesn't have is not retried automatically.
      return isTransient(failure) ? { failure } : 'done';
    }
  });
  const load = useEffectEvent(loadNow);
  useEffect(() => {
    const end = () => setReady(true);
    const timer = setTimeout(() => {
      haveFontsTimedOut = true;
      end();
    }, FONTS_TIMEOUT_MS);
    load()
      .then(end)
      .finally(() => clearTimeout(timer));
    return () => clearTimeout(timer);
  }, []);
  return isReady;
}

/** The maximum time that content waits for its fonts. */
const FONTS_TIMEOUT_MS = 2000;

/** The enclosing screen already handles the safe areas at the sides. */
const EDGES = ['top', 'bottom'] as const;

const Ghost = () => (
  <SafeAreaView edges={EDGES} style={styles.frame}>
    <EngagementCompGhost />
  </SafeAreaView>
);

const styles = StyleSheet.create({ frame: { flex: 1, justifyContent: 'center' } });
