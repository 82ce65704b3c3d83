import { TextBlock, type TextRecord } from '@framework/engagement/blocks/text/TextBlock';
import { openCard } from '@framework/engagement/containers/openCard';
import type { Story } from '@framework/engagement/records';
import { type EngagementAction, EngagementContext } from '@framework/engagement/render/contexts';
import { getWord } from '@framework/engagement/render/words';
import { Pressable } from '@platform/controls/pressable';
import type { PictureSource } from '@platform/media/cachedImage.types';
import { Text } from '@platform/media/text';
import { useContext } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureHandler } from './GestureHandler';
import { SizedImage } from './SizedImage';
import { type PagePart, useOpening } from './useOpening';

type Props = {
  contents?: { Image?: { source?: PictureSource }; Eyebrow?: TextRecord; Headline?: TextRecord };
  containerStyle?: StyleProp<ViewStyle>;
  isNew?: boolean;
  story?: Story & { readonly tabbedItems?: readonly unknown[] };
  actions?: Omit<EngagementAction, 'type'> & { type?: string | null };
  /** The post's id and name, and its place in the feed. */
  id?: string;
  name?: string;
  position?: number;
  /** The parts that the page around the card draws over it. They fade out as the story opens. */
  AnimatedPageCounter?: PagePart;
  AnimatedNavTitle?: PagePart;
  setScrollEnabled?: (isEnabled: boolean) => void;
};

/** A picture as large as its page, which opens a story by a press or a swipe upwards. */
export function FullScreenImageCard(props: Props) {
  const { actions, contents = {}, id, name, position, setScrollEnabled, story } = props;
  const context = useContext(EngagementContext);
  const { pictureStyle, playOpening, textStyle } = useOpening(props);
  const open = () => {
    const type = actions && actions.type !== null ? actions.type : 'story';
    const opensStory = story && type === 'story';
    const card = { cardActions: { ...actions, type }, id, name, postPosition: position, story };
    openCard(card, context, opensStory ? playOpening : undefined);
  };
  return (
    <GestureHandler onSwipe={open} setScrollEnabled={setScrollEnabled}>
      <Pressable activeOpacity={1} onPress={open} style={[styles.card, props.containerStyle]}>
        <View style={styles.ground}>
          {contents.Image?.source && (
            <Animated.View style={[StyleSheet.absoluteFill, pictureStyle]}>
              <SizedImage source={contents.Image.source} style={StyleSheet.absoluteFill} />
            </Animated.View>
          )}
          <Animated.View style={[styles.texts, textStyle]}>
            {props.isNew && (
              <View style={styles.badge}>
                <Text style={styles.new}>{getWord('new')}</Text>
              </View>
            )}
            <TextBlock {...contents.Eyebrow} />
            <TextBlock {...contents.Headline} />
          </Animated.View>
        </View>
      </Pressable>
    </GestureHandler>
  );
}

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
  card: { flexGrow: 1 },
  ground: { backgroundColor: '#000', flexGrow: 1, overflow: 'hidden' },
  new: { color: '#fff', fontFamily: 'Interstate-Bold', fontSize: 12, textAlign: 'center' },
  texts: { flexGrow: 1, justifyContent: 'flex-end', marginBottom: 40, marginHorizontal: 25 },
});
