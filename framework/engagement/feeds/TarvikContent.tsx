import { EngagementCompGhost } from '@framework/engagement/containers/EngagementCompGhost';
import { FeedContext, type FeedContextValue } from '@framework/engagement/containers/FeedContext';
import type { EngagementProps } from '@framework/engagement/render/rendererProps';
import { isTransient } from '@framework/http/isTransient';
import { useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useWait } from '@platform/layout/waits';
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
import { subscribe } from '../service/deviceEvents';
import type { FeedFetches } from '../service/FeedFetches';
import type { FeedAnalyticsRecord, Reporters } from '../service/Reporters';
import type { HandleError } from '../service/TarvikError';
import type { Service } from '../service/TarvikService';
import { type AppHandlers, useRendererHandlers } from './appHandlers';

/** The renderer and the services that all feeds and stories of an app share. */
export type TarvikParts = Pick<FeedConfig, 'isReaderComing'> & {
  EngagementComp: ComponentType<EngagementProps>;
  fetches: FeedFetches;
  fonts: FontLoaderService;
  plausibleService: PlausibleService;
  reporters: Reporters;
  service: Service;
  settings: GlobalAppSettingsService;
};

/** The handlers that a screen gives a feed or a story of its own. */
export type OwnHandlers = AppHandlers & {
  handleAnalytics?: (record: FeedAnalyticsRecord) => void;
  handleError?: HandleError;
};

type Props = {
  content: EngagementProps;
  /** The screen's settings for the lists in the content. */
  context: FeedContextValue;
  handlers: OwnHandlers;
  isLoading: boolean;
  kind: 'feed' | 'story';
  parts: TarvikParts;
  /** Given for content that could not be loaded; rendered in its place. */
  renderFailure?: () => ReactNode;
  renderGhost?: () => ReactNode;
  /** True for posts from the last time, which are rendered at once, also without their fonts. */
  isKept?: boolean;
  /** The button that leaves a story, rendered over the outline, so that the shopper can leave while it loads. */
  wayOut?: ReactNode;
};

/** Renders the posts of a feed, or a story. Until they are there, it renders an outline. */
export function TarvikContent({ content, context, handlers, kind, parts, ...props }: Props) {
  const { EngagementComp, plausibleService, reporters, service } = parts;
  const { handleAnalytics, handleError } = handlers;
  // The screen's handlers replace those before them, and stay when the screen has gone.
  useEffect(
    () => reporters.replace(kind, handleAnalytics, handleError),
    [reporters, kind, handleAnalytics, handleError],
  );
  const isReady = useFonts(parts);
  const dynamicData = useSyncExternalStore(followDynamicData, () => service.localDynamicData);
  const rendererHandlers = useRendererHandlers(plausibleService, handlers);
  const isLoading = !props.renderFailure && !props.isKept && (props.isLoading || !isReady);
  useWait({ isLoading });
  if (props.renderFailure) return props.renderFailure();
  if (isLoading) {
    return (
      <>
        {props.renderGhost ? props.renderGhost() : <Ghost />}
        {props.wayOut}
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

const followDynamicData = (onChange: () => void) => subscribe('dynamicDataChanged', onChange).remove;

/** Whether content has waited for its fonts in vain. What comes later does not wait for them any more. */
let isSilent = false;

/** True once the content's settings and fonts have loaded, have failed, or have taken too long. */
function useFonts({ fonts, settings }: TarvikParts): boolean {
  const [isReady, setReady] = useState(isSilent);
  // Until its fonts are there, content is set in the platform's own.
  const { loadNow } = useLoadWithRetry(async () => {
    try {
      await settings.getGlobalAppSettings();
      await fonts.loadFonts();
      return 'done';
    } catch (failure) {
      // A font that the service doesn't have is not asked for again by itself.
      return isTransient(failure) ? { failure } : 'done';
    }
  });
  const load = useEffectEvent(loadNow);
  useEffect(() => {
    const end = () => setReady(true);
    const timer = setTimeout(() => {
      isSilent = true;
      end();
    }, FONTS_TIMEOUT_MS);
    load()
      .then(end)
      .finally(() => clearTimeout(timer));
    return () => clearTimeout(timer);
  }, []);
  return isReady;
}

/** The longest that content waits for its fonts. */
const FONTS_TIMEOUT_MS = 2000;

/** The screen around the feed keeps clear of the sides. */
const EDGES = ['top', 'bottom'] as const;

const Ghost = () => (
  <SafeAreaView edges={EDGES} style={styles.frame}>
    <EngagementCompGhost />
  </SafeAreaView>
);

const styles = StyleSheet.create({ frame: { flex: 1, justifyContent: 'center' } });
