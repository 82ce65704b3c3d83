import { CloseIcon } from '@framework/engagement/blocks/banner/CloseIcon';
import { FeedContext } from '@framework/engagement/containers/FeedContext';
import { Pressable } from '@platform/controls/pressable';
import { type ComponentProps, useContext } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { listRecords } from '../service/listRecords';
import type { PostList } from './PostList';
import { StoryBody } from './StoryBody';
import { useSheet } from './useSheet';
import { getWord } from './words';

/** A story on a sheet that comes up from below. Its cross closes it, and so does scrolling back to its top. */
export function StorySheet(props: ComponentProps<typeof PostList>) {
  const { animateScroll = false, backButton, json, onBack, renderHeader, welcomeHeader } = props;
  const feed = useContext(FeedContext);
  const hasTabs = listRecords(json.tabbedItems).length > 0;
  const { close, control, follow, position, returns } = useSheet({
    away: hasTabs ? 1020 : 700,
    onBack,
    rest: animateScroll ? 0 : 100,
  });
  const look = animateScroll
    ? { transform: [{ translateY: control.interpolate({ inputRange: [0, 1], outputRange: [0, -85] }) }] }
    : { opacity: control };
  const hasSpace = animateScroll && !welcomeHeader && !renderHeader;
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY: position }] }]}>
        <FeedContext value={{ ...feed, scrollToTop: returns }}>
          <StoryBody
            {...props}
            drawing={props.drawing.giving({ onBack: close })}
            handleBackPress={close}
            header={hasSpace ? <View style={styles.space} /> : undefined}
            isWrapped
            onScroll={follow}
          />
        </FeedContext>
      </Animated.View>
      {backButton && (
        <Animated.View style={[styles.control, animateScroll ? styles.foot : styles.corner, look]}>
          <Pressable accessibilityLabel={getWord('close')} accessibilityRole="button" onPress={close}>
            <CloseIcon isDark={animateScroll || hasTabs} />
          </Pressable>
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  control: { position: 'absolute', zIndex: 10 },
  corner: { left: 19, top: 64 },
  foot: { bottom: -60, left: '50%', marginLeft: -35 },
  space: { height: 450 },
});
