import { BackButton } from '@framework/engagement/containers/BackButton';
import { RecommendedProductCards } from '@framework/engagement/containers/RecommendedProductCards';
import { StackableCards } from '@framework/engagement/containers/StackableCards';
import { ReadAt, ReadingPlace } from '@platform/layout/readingPlace';
import { type ComponentProps, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { listRecords } from '../service/listRecords';
import type { PostList } from './PostList';
import { StoryBody } from './StoryBody';
import { StorySheet } from './StorySheet';
import { toStackedPage } from './toStackedPage';

type Props = ComponentProps<typeof PostList> & {
  /** The slug of the tag that was pressed last. */
  activeTag?: string;
};

/** Chooses how content is presented: as pages, as recommended products, on a sheet, or in place. */
export function PostContent(props: Props) {
  const { drawing, json, plausibleService } = props;
  const beginning = useRef<View>(null);
  if (props.stacked) {
    return (
      <StackableCards
        activeTag={props.activeTag}
        pages={listRecords(json.private_blocks).map((post) => toStackedPage(post, drawing))}
        plausibleService={plausibleService}
      />
    );
  }
  if (props.aiFeed) return <RecommendedProductCards {...props} refreshFeed={props.refreshControl} />;
  if (props.animateScroll || props.animate) return <StorySheet {...props} />;
  return (
    <View style={[styles.page, props.containerStyle, json.containerStyle]}>
      <ReadingPlace ref={beginning} />
      {props.backButton && (
        <ReadAt place={beginning} style={styles.wayOut}>
          <BackButton
            backArrowPosition={json.backArrowPosition}
            backArrowPositionStyle={props.backArrowPositionStyle}
            onPress={props.handleBackPress}
            renderBackButton={props.renderBackButton}
            style={json.backArrow}
          />
        </ReadAt>
      )}
      <StoryBody {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff', flex: 1 },
  // Over the story, which is drawn after it.
  wayOut: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 1 },
});
