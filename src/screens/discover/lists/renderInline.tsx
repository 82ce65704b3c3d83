import type { RenderFeed } from '@framework/engagement/containers/FeedContext';
import { Fragment } from 'react';

/** Renders a feed without its own list: the posts scroll with the screen around them. */
export const renderInline: RenderFeed = ({ data, keyExtractor, renderItem }) =>
  data.map((item, index) => <Fragment key={keyExtractor(item)}>{renderItem({ index, item })}</Fragment>);
