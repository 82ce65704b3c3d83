import { BackButton } from '@framework/engagement/containers/BackButton';
import type { FeedContextValue } from '@framework/engagement/containers/FeedContext';
import { translate } from '@framework/engagement/feedHandlers';
import { type FeedNavigation, Posts } from '@framework/engagement/render/Posts';
import { isObject } from '@framework/guards/isObject';
import { readText } from '@framework/guards/readers';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { reportStoryView } from '../feedHandlers';
import type { Story } from '../records';
import { plausibleService } from '../services';
import { TarvikContent } from './TarvikContent';

export type StoryProps = FeedNavigation &
  Pick<FeedContextValue, 'renderFeed'> & {
    /** A story with a back button fills the screen. Without one, it is part of another page. */
    backButton?: boolean;
    handleCloseStory?: (postId?: string) => void;
    /** Rendered while the story loads. */
    renderGhost?: () => ReactNode;
    /** Rendered in place of a story that failed to load. */
    renderFailure: (retry: () => Promise<void>) => ReactNode;
  };

type Props = StoryProps & {
  id?: string;
  isLoading: boolean;
  retry?: () => Promise<void>;
  story?: Story;
};

const BESIDE_BACK_BUTTON = { paddingTop: 66 };

export function StoryView({ isLoading, retry, story, ...props }: Props) {
  const { backButton, handleCloseStory, handleDeeplink, handleShowStory, renderFeed } = props;
  // The link may contain another id, such as a custom one.
  const id = story?.postId ?? story?.id ?? props.id;
  const leave = handleCloseStory && (() => handleCloseStory(id));
  const trackView = useEffectEvent(({ name }: Story) => {
    reportStoryView(id, name);
    plausibleService.trackStoryEvent({ postId: id, postTitle: name });
  });
  const openedStory = backButton ? story : undefined;
  useEffect(() => {
    if (openedStory) trackView(openedStory);
  }, [openedStory]);
  const url = isObject(openedStory?.html) ? readText(openedStory.html.link) : undefined;
  const openWebPage = useEffectEvent((page: string) => {
    leave?.();
    handleDeeplink?.(page);
  });
  // If a link opens a story that is a web page, the page replaces it.
  useEffect(() => {
    if (url) openWebPage(url);
  }, [url]);
  return (
    <TarvikContent
      backButtonWhileLoading={backButton && <BackButton onPress={leave} />}
      context={{ renderFeed }}
      isLoading={isLoading || Boolean(url)}
      renderFailure={retry && (() => props.renderFailure(retry))}
      renderGhost={props.renderGhost}
    >
      <Posts
        backButton={backButton}
        handleBackPress={leave}
        handleDeeplink={handleDeeplink}
        handleShowStory={handleShowStory}
        id={id}
        content={{ ...story, empty: { message: translate('noStory'), textStyle: BESIDE_BACK_BUTTON } }}
        name={story?.name}
      />
    </TarvikContent>
  );
}
