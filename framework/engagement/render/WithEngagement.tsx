import { BackButton } from '@framework/engagement/containers/BackButton';
import { RecommendedProductCards } from '@framework/engagement/containers/RecommendedProductCards';
import { StackableCards } from '@framework/engagement/containers/StackableCards';
import { toStackedPage } from '@framework/engagement/containers/StackedPage';
import { TagsNavigation } from '@framework/engagement/containers/TagsNavigation';
import { ReadAfter, ReadingAnchor } from '@platform/layout/readingOrder';
import { Text } from '@platform/media/text';
import { type ComponentProps, type ComponentType, memo, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { FeedTag } from '../records';
import { filterObjects } from '../service/filterObjects';
import { EngagementContext } from './contexts';
import { FadingOverlay } from './FadingOverlay';
import type { PostList } from './PostList';
import { createPostRenderer } from './renderBlock';
import { type EngagementProps, type EngagementSetup, readContent } from './rendererProps';
import { StoryBody } from './StoryBody';
import { StorySheet } from './StorySheet';
import { getLanguage } from './translations';
import { useActionHandler } from './useActionHandler';

type RendererProps = { props: EngagementProps; setup: EngagementSetup };

/**
 * Renders a post, story, or feed as a tree of blocks, and handles the presses in it. React Compiler memoizes the posts
 * only if `props` is passed as one object, and `json` is read from it after the last hook. Otherwise each change, such
 * as the end of a refresh, would re-render all posts.
 */
function Renderer({ props, setup }: RendererProps) {
  const { api, handleAttributeChange, plausibleService, registry, userPreferencesService } = setup;
  const handleBackPress = props.handleBackPress ?? setup.handleBackPress;
  const handleDeepLink = props.handleDeepLink ?? setup.handleDeepLink;
  const handleModalOpen = props.handleModalOpen ?? setup.handleModalOpen;
  const { availableTags = [], id, name } = props;
  const [activeTag, setActiveTag] = useState(props.initialTag);
  const feedType = props.stacked ? 'stacked-feed' : 'scrollable-feed';
  const handleAction = useActionHandler({ feedType, handleDeepLink, handleModalOpen });
  const [titleOpacity] = useState(() => new Animated.Value(1));
  const json = readContent(props.json) ?? {};
  /** Passed to blocks both as context and as props, because apps' custom blocks rely on the latter. */
  const shared = {
    api,
    createEnvironment: setup.createEnvironment,
    discoverPath: props.discoverPath,
    feedType,
    handleAttributeChange,
    handleBackPress,
    handleDeepLink,
    handleNavigateToPost: props.handleNavigateToPost ?? setup.handleNavigateToPost,
    plausibleService,
    portalComponents: setup.portalComponents,
    userPreferencesService,
  } as const;
  const renderer = createPostRenderer(
    registry,
    { id, name },
    { ...shared, AnimatedNavTitle: titleOpacity, onBack: props.onBack, storyGradient: json.storyGradient },
  );
  const context = {
    ...shared,
    cardPosition: props.cardPosition ?? 0,
    contentType: json.private_type,
    // Not among the shared props, and read only after `renderer` is created: a new value would re-render all posts.
    dynamicData: props.dynamicData,
    handleAction,
    handleVideoModalOpen: props.handleVideoModalOpen ?? setup.handleVideoModalOpen,
    id,
    language: props.language ?? getLanguage(),
    name,
    story: props.backButton ? props.json : undefined,
    touchableActiveOpacity: props.touchableActiveOpacity,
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
  if (props.aiFeed) return <RecommendedProductCards {...props} refreshFeed={props.refreshControl} />;
  if (props.animateScroll || props.animate) return <StorySheet {...props} />;
  return (
    <View style={[styles.page, props.containerStyle, json.containerStyle]}>
      <ReadingAnchor ref={beginning} style={styles.beginning} />
      {props.backButton && (
        <ReadAfter anchor={beginning} style={styles.exitButton}>
          <BackButton
            backArrowPosition={json.backArrowPosition}
            backArrowPositionStyle={props.backArrowPositionStyle}
            onPress={props.handleBackPress}
            renderBackButton={props.renderBackButton}
            style={json.backArrow}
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

/** Creates the component that renders an app's posts. Re-rendering its parent does not re-render the posts. */
export const WithEngagement = (setup: EngagementSetup): ComponentType<EngagementProps> =>
  memo((props) => <Renderer props={props} setup={setup} />);
