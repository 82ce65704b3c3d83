import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks, imageField } from '@framework/engagement/blocks/fields';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { translate } from '@framework/engagement/feedHandlers';
import type { Story } from '@framework/engagement/records';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { cardFields, useCard } from '@framework/engagement/render/presses';
import { fieldsOf, readBoolean } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import { memo, useContext, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { GestureHandler } from './GestureHandler';
import { SizedImage } from './SizedImage';

/** An image as large as its page, which opens a story when it is pressed or swiped up. */
export const FullScreenImageCard = defineBlock(
  {
    contents: fieldsOf({
      Image: fieldsOf({ source: imageField }),
      Eyebrow: TextBlock.read,
      Headline: TextBlock.read,
    }),
    containerStyle: readBoxStyle,
    isNew: readBoolean,
    ...cardFields,
  },
  memo(function FullScreenImageCard(props) {
    const { contents = {}, story } = props;
    const context = useContext(EngagementContext);
    const { imageStyle, playOpening, textStyle } = useOpeningAnimation(context.overlays, story);
    const { hasTarget, opensStory, press } = useCard(props);
    const open = () => {
      if (opensStory) playOpening();
      press();
    };
    const fill = props.containerStyle?.height === undefined ? styles.fill : undefined;
    return (
      <GestureHandler onSwipe={open} setScrollEnabled={context.setScrollEnabled} style={fill}>
        <PressableBlocks
          activeOpacity={1}
          hasTarget={hasTarget}
          press={open}
          style={[fill, props.containerStyle]}
        >
          <View style={styles.background}>
            {contents.Image?.source && (
              <Animated.View style={[StyleSheet.absoluteFill, imageStyle]}>
                <SizedImage source={contents.Image.source} style={StyleSheet.absoluteFill} />
              </Animated.View>
            )}
            <Animated.View style={[styles.texts, textStyle]}>
              {props.isNew && (
                <View style={styles.badge}>
                  <Text style={styles.new}>{translate('new')}</Text>
                </View>
              )}
              <TextBlock {...contents.Eyebrow} />
              <TextBlock {...contents.Headline} />
            </Animated.View>
          </View>
        </PressableBlocks>
      </GestureHandler>
    );
  }),
  { canFillPage: true },
);

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    backgroundColor: '#c41230',
    marginBottom: 13,
    paddingBottom: 2,
    minWidth: 40,
    paddingHorizontal: 6,
    paddingTop: 5,
  },
  fill: { flexGrow: 1 },
  background: { backgroundColor: '#000', flexGrow: 1, overflow: 'hidden' },
  new: { color: '#fff', fontFamily: 'Interstate-Bold', fontSize: 12, textAlign: 'center' },
  texts: { flexGrow: 1, justifyContent: 'flex-end', marginBottom: 40, marginHorizontal: 25 },
});

const animate = (value: Animated.Value, toValue: number, duration: number, easing = Easing.linear) =>
  Animated.timing(value, { duration, easing, toValue, useNativeDriver: false });

const EASE_OUT = Easing.out(Easing.ease);

/**
 * Animates a full-screen card as its story opens: the image grows and the text fades. Both are reset for when the
 * shopper returns.
 */
function useOpeningAnimation(overlays: readonly Animated.Value[] = [], story?: Story) {
  const [zoom] = useState(() => new Animated.Value(0));
  const [textOpacity] = useState(() => new Animated.Value(1));
  return {
    imageStyle: {
      opacity: zoom.interpolate({ inputRange: [0, 1], outputRange: [1, 0.75] }),
      transform: [{ scale: zoom.interpolate({ inputRange: [0, 1], outputRange: [1, 1.2] }) }],
    },
    textStyle: { opacity: textOpacity },
    playOpening() {
      const maxZoom = blocks(story?.tabbedItems)?.length ? 0 : 1;
      Animated.sequence([
        Animated.parallel([
          animate(zoom, maxZoom, 700, EASE_OUT),
          animate(textOpacity, 0, 320),
          ...overlays.map((overlay) => animate(overlay, 0, 400)),
        ]),
        Animated.parallel([
          animate(zoom, 0, 600, EASE_OUT),
          ...[textOpacity, ...overlays].map((overlay) => animate(overlay, 1, 400)),
        ]),
      ]).start();
    },
  };
}
