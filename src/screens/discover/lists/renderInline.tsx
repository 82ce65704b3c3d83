import type { RenderFeed } from '@framework/engagement/containers/FeedContext';
import { Fragment } from 'react';

/** Renders a feed without its own list, so that the posts scroll with the rest of the screen. */
export const renderInline: RenderFeed = ({ data, keyExtractor, renderItem }) =>
  data.map((item, index) => <Fragment key={keyExtractor(item)}>{renderItem({ index, item })}</Fragment>);
