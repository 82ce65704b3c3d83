import { EngagementCompGhost } from '@framework/engagement/containers/EngagementCompGhost';
import { FeedContext, type FeedContextValue } from '@framework/engagement/containers/FeedContext';
import { isTransient } from '@framework/http/isTransient';
import { useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useReportLoading } from '@platform/layout/loadingContext';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { fonts, settings } from '../services';

type Props = {
  children: ReactNode;
  /** The screen's settings for the lists in the content. */
  context: FeedContextValue;
  isLoading: boolean;
  /** Passed for content that failed to load, and rendered in its place. */
  renderFailure?: () => ReactNode;
  renderGhost?: () => ReactNode;
  /** True for cached posts, which are rendered at once, even without their fonts. */
  isCached?: boolean;
  /** The button that closes a story, rendered over the skeleton, so that the shopper can leave while it loads. */
  backButtonWhileLoading?: ReactNode;
};

/** Renders the posts of a feed, or a story, and a skeleton while they and their fonts load. */
export function TarvikContent({ children, context, ...props }: Props) {
  const isReady = useFonts();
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
      <View style={styles.frame}>{children}</View>
    </FeedContext>
  );
}

/** Whether the fonts have timed out once. Later content does not wait for them anymore. */
let haveFontsTimedOut = false;

/** Returns true once the content's settings and fonts have loaded, failed, or timed out. */
function useFonts(): boolean {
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
