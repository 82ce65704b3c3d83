import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { cardAction, imageField, story } from '@framework/engagement/blocks/fields';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { openCard } from '@framework/engagement/containers/openCard';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { translate } from '@framework/engagement/translations';
import { fieldsOf, readBoolean } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { Text } from '@platform/media/text';
import { memo, useContext } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { GestureHandler } from './GestureHandler';
import { SizedImage } from './SizedImage';
import { useOpeningAnimation } from './useOpeningAnimation';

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
    story,
    actions: cardAction,
  },
  memo(function FullScreenImageCard(props) {
    const { actions, contents = {}, setScrollEnabled, story } = props;
    const { id, name } = usePostInfo();
    const context = useContext(EngagementContext);
    const { imageStyle, playOpening, textStyle } = useOpeningAnimation(props);
    const type = actions && actions.type !== null ? actions.type : 'story';
    const open = () => {
      const opensStory = story && type === 'story';
      const card = { cardActions: { ...actions, type }, id, name, story };
      openCard(card, context, opensStory ? playOpening : undefined);
    };
    const fill = props.containerStyle?.height === undefined ? styles.fill : undefined;
    return (
      <GestureHandler onSwipe={open} setScrollEnabled={setScrollEnabled} style={fill}>
        <PressableBlocks
          activeOpacity={1}
          hasTarget={Boolean(type)}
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
