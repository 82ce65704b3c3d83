import { isObject } from '@framework/guards/isObject';
import { readText } from '@framework/guards/readers';
import { type LoadOutcome, useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { feedHandlers, reportStoryView, translate } from '../feedHandlers';
import type { Story } from '../records';
import { readAllCachedFeeds } from '../service/contentCache';
import { engagementService } from '../service/EngagementService';
import { plausibleService } from '../service/PlausibleService';
import { getPostId } from '../service/posts';
import { TarvikService } from '../service/TarvikService';
import { BackButton } from './BackButton';
import type { FeedContextValue } from './FeedContext';
import { type FeedNavigation, Posts } from './Posts';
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

export type TarvikStoryProps = StoryProps & {
  /** The post's id, its custom id for links, or the id of a card in it that has its own story. */
  postID: string;
};

async function fetchStory(postID: string): Promise<Story | undefined> {
  const key = getPostId(postID);
  const post = (await engagementService.fetchPost(key)) ?? (await engagementService.fetchDeeplink(key));
  if (!post) return undefined;
  TarvikService.setKeyedStories([post]);
  return TarvikService.findKeyedStory(postID) ?? TarvikService.findKeyedStory(post.id);
}

/**
 * Returns a story that was loaded with a feed, or else fetches it. If that fails, returns it from the feeds cached on the
 * device, since a link may open it before they are visible. Throws if a retry may succeed.
 */
async function findStory(postID: string): Promise<Story | undefined> {
  const loaded = TarvikService.findKeyedStory(postID);
  if (loaded) return loaded;
  try {
    return await fetchStory(postID);
  } catch (failure) {
    TarvikService.setKeyedStories(await readAllCachedFeeds(TarvikService.userAttributes));
    const cached = TarvikService.findKeyedStory(postID);
    if (cached) return cached;
    throw failure;
  }
}

/** The story of a post. */
export function TarvikStory({ postID, ...props }: TarvikStoryProps) {
  const loaded = useStory(postID, () => findStory(postID));
  return <StoryView {...props} {...loaded} id={postID} />;
}

/** Loads the story for a key. The previous story stays visible until the next one is available. */
export function useStory(key: string, find: () => Promise<Story | undefined>) {
  const [story, setStory] = useState<Story>();
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const currentKey = useRef(key);
  const load = async (): Promise<LoadOutcome> => {
    const found = await find();
    if (key !== currentKey.current) return 'done';
    setStory(found);
    setStatus('loaded');
    return 'done';
  };
  const { loadNow } = useLoadWithRetry(() =>
    load().catch((failure: unknown): LoadOutcome => {
      feedHandlers.handleError(failure);
      if (key === currentKey.current) setStatus('failed');
      return { failure };
    }),
  );
  const reload = useEffectEvent(loadNow);
  useEffect(() => {
    currentKey.current = key;
    reload();
  }, [key]);
  return {
    isLoading: status === 'loading',
    /** Tries again. Undefined unless the story failed to load. */
    retry: status === 'failed' && !story ? loadNow : undefined,
    story,
  };
}

type ViewProps = StoryProps & ReturnType<typeof useStory> & { id?: string };

const BESIDE_BACK_BUTTON = { paddingTop: 66 };

export function StoryView({ isLoading, retry, story, ...props }: ViewProps) {
  const { backButton, handleCloseStory, handleDeeplink, handleShowStory, renderFeed } = props;
  // The link may contain another id, such as a custom one.
  const id = story?.postId ?? story?.id ?? props.id;
  const leave = handleCloseStory && (() => handleCloseStory(id));
  const trackView = useEffectEvent(({ name }: Story) => {
    reportStoryView({ id, name });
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
  if (retry) return props.renderFailure(retry);
  return (
    <TarvikContent
      backButtonWhileLoading={backButton && <BackButton onPress={leave} />}
      context={{ renderFeed }}
      isLoading={isLoading || Boolean(url)}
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
