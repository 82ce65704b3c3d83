import { EngagementCompGhost } from '@framework/engagement/containers/EngagementCompGhost';
import { FeedContext, type FeedContextValue } from '@framework/engagement/containers/FeedContext';
import { useWait } from '@platform/layout/waits';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

type Props = PropsWithChildren<{
  /** The screen's settings for the feed. */
  context: FeedContextValue;
  isLoading: boolean;
  renderGhost?: () => ReactNode;
  /** The button that leaves a story, drawn over the outline, so that the shopper can leave while it loads. */
  wayOut?: ReactNode;
}>;

/** The frame of a feed or a story. Until the content is there, it draws an outline. */
export function FeedFrame({ children, context, isLoading, renderGhost, wayOut }: Props) {
  useWait({ isLoading });
  if (isLoading) {
    return (
      <>
        {renderGhost ? renderGhost() : <Ghost />}
        {wayOut}
      </>
    );
  }
  return (
    <FeedContext value={context}>
      <View style={styles.frame}>{children}</View>
    </FeedContext>
  );
}

const Ghost = () => (
  <SafeAreaView style={styles.frame}>
    <EngagementCompGhost />
  </SafeAreaView>
);

const styles = StyleSheet.create({ frame: { flex: 1, justifyContent: 'center' } });
