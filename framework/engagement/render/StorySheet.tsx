import { CloseIcon } from '@framework/engagement/blocks/banner/CloseIcon';
import { FeedContext } from '@framework/engagement/containers/FeedContext';
import { Pressable } from '@platform/controls/pressable';
import { type ComponentProps, useContext } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { listRecords } from '../service/listRecords';
import type { PostList } from './PostList';
import { StoryBody } from './StoryBody';
import { translate } from './translations';
import { useSheet } from './useSheet';

/** A story on a sheet that slides up from below. Its close button closes it, and so does scrolling back to its top. */
export function StorySheet(props: ComponentProps<typeof PostList>) {
  const { animateScroll = false, backButton, json, onBack, renderHeader, welcomeHeader } = props;
  const feed = useContext(FeedContext);
  const hasTabs = listRecords(json.tabbedItems).length > 0;
  /** Parts, and stories with a light upper edge, are designed for the whole screen. */
  const isWhole = hasTabs || Boolean(backButton && json.storyGradient?.enabled);
  const rest = animateScroll || isWhole ? 0 : 100;
  const { close, control, follow, position, returns } = useSheet({ away: hasTabs ? 1020 : 700, onBack });
  const look = animateScroll
    ? { transform: [{ translateY: control.interpolate({ inputRange: [0, 1], outputRange: [0, -85] }) }] }
    : { opacity: control };
  /** Only a scrolling list has the space above it. */
  const isList = !props.noScrollView && props.renderType !== 'carousel';
  const hasSpace = animateScroll && isList && !isWhole && !welcomeHeader && !renderHeader;
  return (
    <>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          // Not animated: the story may load or change once the sheet is open.
          { top: rest, transform: [{ translateY: position }] },
        ]}
      >
        {/* A short story also extends to the edge of the screen. */}
        <View style={[StyleSheet.absoluteFill, styles.white, hasSpace && styles.ground]} />
        <FeedContext value={{ ...feed, scrollToTop: returns }}>
          <StoryBody
            {...props}
            renderer={props.renderer.giving({ onBack: close })}
            footer={<View style={[styles.white, styles.end]} />}
            handleBackPress={close}
            header={hasSpace ? <View style={styles.space} /> : undefined}
            isWrapped
            onScroll={follow}
          />
        </FeedContext>
      </Animated.View>
      {backButton && (
        <Animated.View style={[styles.control, animateScroll ? styles.foot : styles.corner, look]}>
          <Pressable accessibilityLabel={translate('close')} accessibilityRole="button" onPress={close}>
            <CloseIcon isDark={animateScroll || hasTabs} />
          </Pressable>
        </Animated.View>
      )}
    </>
  );
}

/** The height of the feed that remains visible above the story. */
const SPACE = 450;

const styles = StyleSheet.create({
  control: { position: 'absolute', zIndex: 10 },
  corner: { left: 19, top: 64 },
  // Space for the close button at the bottom of the screen.
  end: { height: 100 },
  foot: { bottom: -60, left: '50%', marginLeft: -35 },
  ground: { top: SPACE },
  space: { height: SPACE },
  white: { backgroundColor: '#fff' },
});
