import type { EngagementBlock } from '@framework/engagement/records';
import type { VideoLink } from '@framework/engagement/render/contexts';
import { useConditionalAction } from '@framework/engagement/render/useConditionalAction';
import { Pressable } from '@platform/controls/pressable';
import { StyleSheet } from 'react-native';
import { drawSlide } from './drawSlide';
import { hasTextBelow, TextBelow, type TextBelowRecord } from './TextBelow';

/** The fields of a slide: a block of any kind, the texts under it, and the link that a press on these follows. */
export type SlideRecord = EngagementBlock & {
  readonly textBelowImage?: TextBelowRecord;
  readonly link?: string | VideoLink;
  readonly video?: VideoLink;
  readonly tag?: string;
  readonly ratio?: number | string;
};

type Props = {
  item: SlideRecord;
  index: number;
  width: number;
  /** All slides have the ratio of the first. */
  fixedRatio?: boolean;
  /** Given by a carousel that plays films itself. */
  openModal?: (video: VideoLink) => void;
};

const ignore = () => {};

/** A slide with a block of any kind, and texts under it that lead somewhere. */
export function CarouselSlide({ fixedRatio, index, item, openModal, width }: Props) {
  const press = useConditionalAction();
  const target = item.link || item.video;
  const follow = () => {
    if (openModal && typeof target === 'object' && target.source?.src) openModal(target);
    else press({ link: target, tag: item.tag });
  };
  const given = { fixedRatio, index, isCarouselItem: true, isReel: true, openModal, parentWidth: width };
  return (
    // A press on an empty part of a slide must not reach the card around the carousel.
    <Pressable accessible={false} activeOpacity={1} onPress={ignore} style={styles.slide}>
      {drawSlide(item, given)}
      {hasTextBelow(item.textBelowImage) && (
        <Pressable activeOpacity={1} onPress={follow}>
          <TextBelow {...item.textBelowImage} given={{ parentWidth: width }} />
        </Pressable>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({ slide: { cursor: 'auto' } });
