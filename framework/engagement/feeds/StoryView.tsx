import { BackButton, backButtonPosition } from '@framework/engagement/containers/BackButton';
import type { FeedContextValue } from '@framework/engagement/containers/FeedContext';
import { type EngagementProps, readContent } from '@framework/engagement/render/rendererProps';
import { translate } from '@framework/engagement/render/translations';
import { isObject } from '@framework/guards/isObject';
import { readText } from '@framework/guards/readers';
import { Pressable } from '@platform/controls/pressable';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Story } from '../records';
import { type ScreenHandlers, TarvikContent, type TarvikDependencies } from './TarvikContent';

export type StoryProps = ScreenHandlers &
  Pick<FeedContextValue, 'renderFeed'> &
  Pick<EngagementProps, 'backButton' | 'containerStyle'> & {
    /** The story itself, if the caller has it. It is then not fetched. */
    json?: Story;
    handleCloseStory?: (postId?: string) => void;
    /** Renders the app's own icon in the button that closes the story. */
    renderBackButton?: () => ReactNode;
    backArrowPosition?: StyleProp<ViewStyle>;
    /** Rendered while the story loads. */
    renderGhost?: () => ReactNode;
    /** Rendered in place of a story that failed to load. */
    renderFailure: (retry: () => Promise<void>) => ReactNode;
  };

type Props = StoryProps & {
  id?: string;
  isLoading: boolean;
  dependencies: TarvikDependencies;
  retry?: () => Promise<void>;
  story?: Story;
};

const BESIDE_BACK_BUTTON = { paddingTop: 66 };

/** A single story, with a close button if `backButton` is set. */
export function StoryView({ isLoading, dependencies, retry, story, ...props }: Props) {
  const { backArrowPosition, backButton, handleCloseStory, renderFeed } = props;
  const { plausibleService, reporters } = dependencies;
  // The link may contain another id, such as a custom one.
  const id = story?.postId ?? story?.id ?? props.id;
  const leave = handleCloseStory && (() => handleCloseStory(id));
  const trackView = useEffectEvent(({ name }: Story) => {
    reporters.trackStoryView(id, name);
    plausibleService.trackStoryEvent({ postId: id, postTitle: name });
  });
  // A story without a back button is part of another page.
  const openedStory = backButton ? story : undefined;
  useEffect(() => {
    if (openedStory) trackView(openedStory);
  }, [openedStory]);
  const url = isObject(openedStory?.html) ? readText(openedStory.html.link) : undefined;
  const openWebPage = useEffectEvent((page: string) => {
    leave?.();
    props.handleDeeplink?.(page);
  });
  // If a link opens a story that is a web page, the page replaces it.
  useEffect(() => {
    if (url) openWebPage(url);
  }, [url]);
  const renderBackButton =
    props.renderBackButton &&
    ((leave: () => void) => (
      <Pressable
        accessibilityLabel={translate('back')}
        accessibilityRole="button"
        onPress={leave}
        style={[backButtonPosition, backArrowPosition, readContent(story)?.backArrowPosition]}
      >
        {props.renderBackButton?.()}
      </Pressable>
    ));
  return (
    <TarvikContent
      content={{
        backArrowPositionStyle: backArrowPosition,
        backButton,
        containerStyle: props.containerStyle,
        handleBackPress: leave,
        id,
        json: { ...story, empty: { message: translate('noStory'), textStyle: BESIDE_BACK_BUTTON } },
        name: story?.name,
        renderBackButton,
      }}
      context={{ renderFeed }}
      handlers={props}
      isLoading={isLoading || Boolean(url)}
      kind="story"
      dependencies={dependencies}
      renderFailure={retry && (() => props.renderFailure(retry))}
      renderGhost={props.renderGhost}
      backButtonWhileLoading={
        backButton && (
          <BackButton
            backArrowPositionStyle={backArrowPosition}
            onPress={leave}
            renderBackButton={renderBackButton}
          />
        )
      }
    />
  );
}
