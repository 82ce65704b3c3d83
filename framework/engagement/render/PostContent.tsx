import { BackButton } from '@framework/engagement/containers/BackButton';
import { RecommendedProductCards } from '@framework/engagement/containers/RecommendedProductCards';
import { StackableCards } from '@framework/engagement/containers/StackableCards';
import type { ComponentProps } from 'react';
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
      <StoryBody {...props} />
      {props.backButton && (
        <BackButton
          backArrowPosition={json.backArrowPosition}
          backArrowPositionStyle={props.backArrowPositionStyle}
          onPress={props.handleBackPress}
          renderBackButton={props.renderBackButton}
          style={json.backArrow}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: '#fff', flex: 1 } });
