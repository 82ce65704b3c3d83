import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { link, videoField } from '@framework/engagement/blocks/fields';
import type { EngagementBlock } from '@framework/engagement/records';
import { PressContext, type VideoLink } from '@framework/engagement/render/contexts';
import { useConditionalAction, useHasTarget } from '@framework/engagement/render/useConditionalAction';
import { fieldsOf, readText } from '@framework/guards/readers';
import { Pressable } from '@platform/controls/pressable';
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { renderSlide } from './renderSlide';
import { hasTextBelow, TextBelow, textBelow } from './TextBelow';

/** The text below a slide's block, and the target that a press on it opens. */
export const readSlide = fieldsOf({ textBelowImage: textBelow, link, video: videoField, tag: readText });

type Props = {
  item: EngagementBlock;
  index: number;
  width: number;
  /** All slides have the aspect ratio of the first. */
  fixedRatio?: boolean;
  /** Passed by a carousel that plays videos itself. */
  openModal?: (video: VideoLink) => void;
};

const ignore = () => {};

/** A slide with a block of any type, and pressable text below it. */
export function CarouselSlide({ fixedRatio, index, item, openModal, width }: Props) {
  const press = useConditionalAction();
  const pressParent = use(PressContext) ?? ignore;
  const { link, tag, textBelowImage, video } = readSlide(item) ?? {};
  const target = link || video;
  const hasTarget = useHasTarget(target);
  const follow = () => {
    if (openModal && typeof target === 'object' && target.source?.src) openModal(target);
    else press({ link: target, tag });
  };
  const blockProps = { fixedRatio, index, isReel: true, openModal, parentWidth: width };
  return (
    // A press on an empty part of a slide must not reach the enclosing card.
    <Pressable accessible={false} activeOpacity={1} onPress={pressParent} style={styles.slide}>
      {renderSlide(item, blockProps)}
      {hasTextBelow(textBelowImage) && (
        <PressableBlocks activeOpacity={1} hasTarget={hasTarget} press={follow}>
          <TextBelow {...textBelowImage} blockProps={{ parentWidth: width }} />
        </PressableBlocks>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({ slide: { cursor: 'auto' } });
