import type { FeedListProps } from '@framework/engagement/feeds/FeedContext';
import { Fragment } from 'react';

/** Renders a feed without its own list, so that the posts scroll with the rest of the screen. */
export const renderInline = ({ data, keyExtractor, renderItem }: FeedListProps) =>
  data.map((item, index) => <Fragment key={keyExtractor(item)}>{renderItem({ index, item })}</Fragment>);
