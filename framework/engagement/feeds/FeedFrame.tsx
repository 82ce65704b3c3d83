import { EngagementCompGhost } from '@framework/engagement/containers/EngagementCompGhost';
import { FeedContext, type FeedContextValue } from '@framework/engagement/containers/FeedContext';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

type Props = PropsWithChildren<{
  /** What the screen tells the containers. */
  context: FeedContextValue;
  isLoading: boolean;
  renderGhost?: () => ReactNode;
  /** Drawn over the outline: nobody has to wait for the end. */
  wayOut?: ReactNode;
}>;

/** Around a feed or a story; until that is there, an outline of it. */
export function FeedFrame({ children, context, isLoading, renderGhost, wayOut }: Props) {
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
