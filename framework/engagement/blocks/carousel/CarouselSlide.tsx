import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { blocks, link, videoField } from '@framework/engagement/blocks/fields';
import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import type { ContentRecord, EngagementBlock } from '@framework/engagement/records';
import { PressContext, type VideoLink } from '@framework/engagement/render/contexts';
import { toNumber } from '@framework/engagement/render/insets';
import { useConditionalAction, useHasTarget } from '@framework/engagement/render/presses';
import { renderBlock } from '@framework/engagement/render/renderBlock';
import { fieldsOf, type Read, readBoolean, readNumber, readText } from '@framework/guards/readers';
import { Pressable } from '@platform/controls/pressable';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

/** A text that links to more. Only a literal `true` enables it. */
export const viewMore = fieldsOf({
  ...TextBlock.read.fields,
  enabled: (value): boolean => value === true,
});

/** Returns the slides of a carousel, with the "view more" text as the last one if enabled. */
export function addViewMoreSlide(slides: readonly EngagementBlock[], more?: Read<typeof viewMore>) {
  if (!more?.enabled) return slides;
  const containerStyle = {
    alignItems: 'center',
    // The same shape as the first slide's image.
    aspectRatio: toNumber(slides[0]?.ratio) || 1,
    justifyContent: 'center',
  };
  return [...slides, { private_type: 'Text', containerStyle, ...more }];
}

/** Renders a block of any type in a slide. The props in `blockProps` reach that block, but not the blocks inside it. */
export const renderSlide = (block: EngagementBlock, blockProps: ContentRecord, key?: number) =>
  renderBlock(defaultBlockComponents, block, (rendered) => (rendered === block ? blockProps : {}), key);

const textBelow = fieldsOf({
  enabled: readBoolean,
  options: fieldsOf({ padding: readNumber, backgroundColor: readText }),
  items: blocks,
});

type TextBelowRecord = Read<typeof textBelow>;

export const hasTextBelow = ({ enabled, items = [] }: TextBelowRecord = {}): boolean =>
  Boolean(enabled) && items.length > 0;

/** The blocks below a slide's main block. */
export const TextBelow = ({
  blockProps,
  items = [],
  options,
}: TextBelowRecord & { blockProps: ContentRecord }) => (
  <View style={{ backgroundColor: options?.backgroundColor, padding: toNumber(options?.padding) }}>
    {items.map((block, index) => renderSlide(block, blockProps, index))}
  </View>
);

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
