import { CloseIcon } from '@framework/engagement/blocks/banner/DismissibleBanner';
import { InboxWrapper, WhiteInboxWrapper } from '@framework/engagement/blocks/layout/InboxWrapper';
import { translate } from '@framework/engagement/feedHandlers';
import { FeedContext } from '@framework/engagement/feeds/FeedContext';
import { StoryBody } from '@framework/engagement/feeds/StoryBody';
import type { EngagementBlock } from '@framework/engagement/records';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { PostBlocks, StoryPart } from '@framework/engagement/render/renderBlock';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { Pressable } from '@platform/controls/pressable';
import { useContext, useRef } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import type { PresentationProps } from './EngagementComp';
import { TabbedStory } from './TabbedStory';
import { useSheet } from './useSheet';

/** A story on a sheet that slides up from below. Its close button closes it, and so does scrolling back to its top. */
export function StorySheet(props: PresentationProps) {
  const { animateScroll = false, backButton, content, onBack, renderHeader, welcomeHeader } = props;
  const context = useContext(EngagementContext);
  const list = useRef<FlatList<EngagementBlock>>(null);
  const hasTabs = filterObjects(content.tabbedItems).length > 0;
  /** Tabbed stories, and stories with a gradient at the top, are designed for the whole screen. */
  const isFullScreen = hasTabs || Boolean(backButton && content.storyGradient?.enabled);
  const sheetTop = animateScroll || isFullScreen ? 0 : 100;
  const { close, closeButtonVisibility, handleScroll, position } = useSheet({
    closedOffset: hasTabs ? 1020 : 700,
    onBack,
    scrollToTop: () => list.current?.scrollToOffset({ animated: true, offset: 0 }),
  });
  const closeButtonStyle = animateScroll
    ? {
        transform: [
          { translateY: closeButtonVisibility.interpolate({ inputRange: [0, 1], outputRange: [0, -85] }) },
        ],
      }
    : { opacity: closeButtonVisibility };
  const hasSpace = animateScroll && !isFullScreen && !welcomeHeader && !renderHeader;
  const footer = <View style={[styles.white, styles.footer]} />;
  return (
    <EngagementContext value={{ ...context, onBack: close }}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          // Not animated: the story may load or change once the sheet is open.
          { top: sheetTop, transform: [{ translateY: position }] },
        ]}
      >
        {/* A short story also extends to the edge of the screen. */}
        <View style={[StyleSheet.absoluteFill, styles.white, hasSpace && styles.belowSpace]} />
        <FeedContext value={{ renderFeed: (story) => <FlatList {...story} ref={list} /> }}>
          {hasTabs ? (
            <TabbedStory
              hasProgress={props.animate}
              items={filterObjects(content.tabbedItems)}
              onEnd={close}
              renderItem={(item) => (
                <>
                  <StoryPart part={item} />
                  {animateScroll && footer}
                </>
              )}
            />
          ) : (
            <StoryBody
              {...props}
              handleBackPress={close}
              ListFooterComponent={footer}
              ListHeaderComponent={hasSpace ? <View style={styles.space} /> : undefined}
              onScroll={handleScroll}
              renderItem={(block, index) =>
                animateScroll ? (
                  <WhiteInboxWrapper>
                    <PostBlocks blocks={[{ ...block, index }]} />
                  </WhiteInboxWrapper>
                ) : (
                  <InboxWrapper animateIndex={index}>
                    <PostBlocks blocks={[{ ...block, animateIndex: index, index }]} />
                  </InboxWrapper>
                )
              }
            />
          )}
        </FeedContext>
      </Animated.View>
      {backButton && (
        <Animated.View
          style={[styles.closeButton, animateScroll ? styles.bottom : styles.topLeft, closeButtonStyle]}
        >
          <Pressable accessibilityLabel={translate('close')} accessibilityRole="button" onPress={close}>
            <CloseIcon isDark={animateScroll || hasTabs} />
          </Pressable>
        </Animated.View>
      )}
    </EngagementContext>
  );
}

/** The height of the feed that remains visible above the story. */
const VISIBLE_FEED_HEIGHT = 450;

const styles = StyleSheet.create({
  closeButton: { position: 'absolute', zIndex: 10 },
  topLeft: { left: 19, top: 64 },
  // Space for the close button at the bottom of the screen.
  footer: { height: 100 },
  bottom: { bottom: -60, left: '50%', marginLeft: -35 },
  belowSpace: { top: VISIBLE_FEED_HEIGHT },
  space: { height: VISIBLE_FEED_HEIGHT },
  white: { backgroundColor: '#fff' },
});
