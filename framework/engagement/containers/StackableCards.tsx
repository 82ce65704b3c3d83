import { type ReactNode, useContext, useState } from 'react';
import type { PlausibleService } from '../extensions/PlausibleService';
import { BlockBoundary } from '../render/BlockBoundary';
import { ContentPage } from './ContentPage';
import { FeedContext, type RenderFeedArgs } from './FeedContext';
import { PagedList } from './PagedList';
import type { StackedPage } from './StackedPage';
import { useScrollToTop } from './useScrollToTop';

type Props = {
  pages: readonly StackedPage[];
  /** The tag that the feed was last filtered by. */
  activeTag?: string;
  plausibleService?: PlausibleService;
};

/** A feed of pages that fill the screen, each a post. */
export function StackableCards({ activeTag, pages, plausibleService }: Props): ReactNode {
  const { renderFeed } = useContext(FeedContext);
  const [active, setActive] = useState(0);
  const [, flatListRef] = useScrollToTop();
  const tag = useTagOnShow(pages, activeTag);
  const feed: RenderFeedArgs<StackedPage> = {
    data: pages,
    flatListRef,
    keyExtractor: ({ id, key }) => key ?? id,
    onPageScroll: setActive,
    renderItem: ({ index, item }) => (
      <BlockBoundary key={item.key ?? item.id}>
        <ContentPage isActive={index === active} page={item} />
      </BlockBoundary>
    ),
  };
  if (renderFeed) return renderFeed(feed);
  const show = (index: number) => {
    setActive(index);
    const page = pages[index];
    if (page) plausibleService?.trackPostImpression({ ...page, feedType: 'stacked-feed' });
  };
  return <PagedList {...feed} key={tag} onPageScroll={show} />;
}

/**
 * The tag whose pages are on show, which is the list's key: the pages of another tag begin at the first one, while new
 * pages of the same tag leave the list where it is.
 */
function useTagOnShow(pages: readonly StackedPage[], activeTag?: string): string | undefined {
  const ids = pages.map(({ id }) => id).join('-');
  const [shown, setShown] = useState({ ids, tag: activeTag });
  if (shown.ids !== ids) setShown({ ids, tag: activeTag });
  return shown.tag;
}
