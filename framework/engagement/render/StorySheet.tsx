import { CloseIcon } from '@framework/engagement/blocks/banner/CloseIcon';
import { FeedContext } from '@framework/engagement/containers/FeedContext';
import { Pressable } from '@platform/controls/pressable';
import { type ComponentProps, useContext } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { filterObjects } from '../service/filterObjects';
import type { PostList } from './PostList';
import { StoryBody } from './StoryBody';
import { translate } from './translations';
import { useSheet } from './useSheet';

/** A story on a sheet that slides up from below. Its close button closes it, and so does scrolling back to its top. */
export function StorySheet(props: ComponentProps<typeof PostList>) {
  const { animateScroll = false, backButton, json, onBack, renderHeader, welcomeHeader } = props;
  const feed = useContext(FeedContext);
  const hasTabs = filterObjects(json.tabbedItems).length > 0;
  /** Tabbed stories, and stories with a gradient at the top, are designed for the whole screen. */
  const isFullScreen = hasTabs || Boolean(backButton && json.storyGradient?.enabled);
  const sheetTop = animateScroll || isFullScreen ? 0 : 100;
  const { close, closeButtonVisibility, handleScroll, position, scrollToTopCount } = useSheet({
    closedOffset: hasTabs ? 1020 : 700,
    onBack,
  });
  const closeButtonStyle = animateScroll
    ? {
        transform: [
          { translateY: closeButtonVisibility.interpolate({ inputRange: [0, 1], outputRange: [0, -85] }) },
        ],
      }
    : { opacity: closeButtonVisibility };
  /** Only scrolling lists start below the visible part of the feed. */
  const isList = !props.noScrollView && props.renderType !== 'carousel';
  const hasSpace = animateScroll && isList && !isFullScreen && !welcomeHeader && !renderHeader;
  return (
    <>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          // Not animated: the story may load or change once the sheet is open.
          { top: sheetTop, transform: [{ translateY: position }] },
        ]}
      >
        {/* A short story also extends to the edge of the screen. */}
        <View style={[StyleSheet.absoluteFill, styles.white, hasSpace && styles.belowSpace]} />
        <FeedContext value={{ ...feed, scrollToTop: scrollToTopCount }}>
          <StoryBody
            {...props}
            renderer={props.renderer.withProps({ onBack: close })}
            footer={<View style={[styles.white, styles.footer]} />}
            handleBackPress={close}
            header={hasSpace ? <View style={styles.space} /> : undefined}
            hasBackgrounds
            onScroll={handleScroll}
          />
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
    </>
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
