import { env } from '@framework/env/env';
import { type LoadOutcome, useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useReportLoading } from '@platform/layout/loadingContext';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { loadContentFonts } from '../service/contentFonts';
import { feedSettings } from '../service/feedSettings';
import { EngagementCompGhost } from './EngagementCompGhost';
import { FeedContext, type FeedContextValue } from './FeedContext';

type Props = {
  children: ReactNode;
  context: FeedContextValue;
  isLoading: boolean;
  renderGhost?: () => ReactNode;
  /** True for cached posts, which are rendered at once, even without their fonts. */
  isCached?: boolean;
  /** The button that closes a story, rendered over the skeleton, so that the shopper can leave while it loads. */
  backButtonWhileLoading?: ReactNode;
};

/** Renders the posts of a feed, or a story, and a skeleton while they and their fonts load. */
export function TarvikContent({ children, context, renderGhost, ...props }: Props) {
  const hasFonts = useFonts();
  const isLoading = !props.isCached && (props.isLoading || !hasFonts);
  useReportLoading({ isLoading });
  if (isLoading) {
    return (
      <>
        {renderGhost ? renderGhost() : <Ghost />}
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

/** The maximum time that content waits for its fonts. Until they have loaded, text uses the system font. */
const FONTS_TIMEOUT_MS = 2000;

/** Whether the fonts have loaded or timed out. Later content then doesn't wait for them. */
let hasWaited = false;

/** Loads the fonts of the editors' content, which belong to an app in the app-builder. */
async function loadFonts(): Promise<LoadOutcome> {
  try {
    const appId = await feedSettings.get('createPropertyId');
    if (appId) await loadContentFonts(env.engagement.baseURL, String(appId));
    hasWaited = true;
    return 'done';
  } catch (failure) {
    return { failure };
  }
}

/** Returns true once the content's fonts have loaded, failed, or timed out. */
function useFonts(): boolean {
  const [isReady, setReady] = useState(hasWaited);
  const load = useEffectEvent(useLoadWithRetry(loadFonts).loadNow);
  useEffect(() => {
    const timer = setTimeout(() => {
      hasWaited = true;
      setReady(true);
    }, FONTS_TIMEOUT_MS);
    load().then(() => {
      clearTimeout(timer);
      setReady(true);
    });
    return () => clearTimeout(timer);
  }, []);
  return isReady;
}

/** The enclosing screen already handles the safe areas at the sides. */
const EDGES = ['top', 'bottom'] as const;

const Ghost = () => (
  <SafeAreaView edges={EDGES} style={styles.frame}>
    <EngagementCompGhost />
  </SafeAreaView>
);

const styles = StyleSheet.create({ frame: { flex: 1, justifyContent: 'center' } });
