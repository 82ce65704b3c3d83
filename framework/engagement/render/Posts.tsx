import '../blocks/registerBlocks';
import { BackButton } from '@framework/engagement/containers/BackButton';
import { StackableCards } from '@framework/engagement/containers/StackableCards';
import { toStackedPage } from '@framework/engagement/containers/StackedPage';
import { TagsNavigation } from '@framework/engagement/containers/TagsNavigation';
import { ReadAfter, ReadingAnchor } from '@platform/layout/readingOrder';
import { Text } from '@platform/media/text';
import { type ComponentProps, memo, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { portalComponents } from '../portals';
import type { FeedTag } from '../records';
import { subscribe } from '../service/eventBus';
import { filterObjects } from '../service/filterObjects';
import { type Attributes, TarvikService } from '../service/TarvikService';
import { engagementService, plausibleService, userPreferencesService } from '../services';
import { EngagementContext } from './contexts';
import { FadingOverlay } from './FadingOverlay';
import type { PostList } from './PostList';
import { createPostRenderer } from './renderBlock';
import { type EngagementProps, readContent } from './rendererProps';
import { StoryBody } from './StoryBody';
import { StorySheet } from './StorySheet';
import { getLanguage } from './translations';
import { useActionHandler } from './useActionHandler';

const subscribeToDynamicData = (onChange: () => void) => subscribe('dynamicDataChanged', onChange).remove;

const handleAttributeChange = (attributes: Attributes) => {
  TarvikService.userAttributes = attributes;
};

/**
 * Renders a post, story, or feed as a tree of blocks, and handles the presses in it. React Compiler memoizes the posts
 * only if `props` is passed as one object, and `json` is read from it after the last hook. Otherwise each change, such
 * as the end of a refresh, would re-render all posts.
 */
function Renderer({ props }: { props: EngagementProps }) {
  const { availableTags = [], handleBackPress, handleShowStory, id, name } = props;
  const [activeTag, setActiveTag] = useState(props.initialTag);
  const feedType = props.stacked ? 'stacked-feed' : 'scrollable-feed';
  const handleAction = useActionHandler(feedType, props.handleDeeplink);
  const dynamicData = useSyncExternalStore(subscribeToDynamicData, () => TarvikService.localDynamicData);
  const [titleOpacity] = useState(() => new Animated.Value(1));
  const json = readContent(props.json) ?? {};
  const shared = {
    api: engagementService,
    feedType,
    handleAttributeChange,
    plausibleService,
    userPreferencesService,
  } as const;
  const renderer = createPostRenderer(
    { id, name },
    { ...shared, AnimatedNavTitle: titleOpacity, onBack: props.onBack },
  );
  const context = {
    ...shared,
    contentType: json.private_type,
    dynamicData,
    handleAction,
    handleBackPress,
    handleShowStory,
    id,
    language: getLanguage(),
    name,
    portalComponents,
    story: props.backButton ? props.json : undefined,
  };
  const selectTag = (tag: FeedTag) => {
    setActiveTag(tag.slug);
    props.onPressTag?.(tag);
  };
  return (
    <EngagementContext value={context}>
      {props.renderHeader?.()}
      {props.showTagsNav && props.refreshControl && availableTags.length > 1 && (
        <TagsNavigation
          filterContent={props.refreshControl}
          initialTag={props.initialTag}
          onPressTag={selectTag}
          renderTagNavigationItem={props.renderTagNavigationItem}
          showAllFilter={props.showAllFilter}
          tagContainerStyle={props.tagContainerStyle}
          tagNavigationType={props.tagNavigationType}
          tags={availableTags}
        />
      )}
      <PostContent
        {...props}
        json={json}
        activeTag={activeTag}
        renderer={renderer}
        handleBackPress={handleBackPress && (() => handleBackPress(id))}
        plausibleService={plausibleService}
      />
      {props.navBarTitle && (
        <FadingOverlay rise={10} opacity={titleOpacity}>
          <Text style={[styles.title, json.navBarTitleStyle]}>{props.navBarTitle}</Text>
        </FadingOverlay>
      )}
    </EngagementContext>
  );
}

type ContentProps = ComponentProps<typeof PostList> & {
  /** The slug of the tag that was pressed last. */
  activeTag?: string;
};

/** Selects how content is presented: as pages, as recommended products, on a sheet, or in place. */
function PostContent(props: ContentProps) {
  const { renderer, json, plausibleService } = props;
  const beginning = useRef<View>(null);
  if (props.stacked) {
    return (
      <StackableCards
        activeTag={props.activeTag}
        pages={filterObjects(json.private_blocks).map((post) => toStackedPage(post, renderer))}
        plausibleService={plausibleService}
      />
    );
  }
  if (props.animateScroll || props.animate) return <StorySheet {...props} />;
  return (
    <View style={[styles.page, props.containerStyle, json.containerStyle]}>
      <ReadingAnchor ref={beginning} style={styles.beginning} />
      {props.backButton && (
        <ReadAfter anchor={beginning} style={styles.exitButton}>
          <BackButton
            arrowStyle={json.backArrow}
            onPress={props.handleBackPress}
            positionStyle={json.backArrowPosition}
          />
        </ReadAfter>
      )}
      <StoryBody {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff', flex: 1 },
  // Positioned absolutely, because the column's gaps are set by editors.
  beginning: { left: 0, position: 'absolute', top: 0 },
  // Above the story, which is rendered after it.
  exitButton: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 1 },
  title: {
    color: '#000',
    fontSize: 14,
    left: 0,
    position: 'absolute',
    right: 0,
    textAlign: 'center',
    top: 60,
  },
});

/** Posts, or a story. Re-rendering the parent does not re-render them. */
export const Posts = memo((props: EngagementProps) => <Renderer props={props} />);
