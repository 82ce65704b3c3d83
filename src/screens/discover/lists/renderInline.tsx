import type { RenderFeed } from '@framework/engagement/containers/FeedContext';
import { Fragment } from 'react';

/** For posts that scroll with the screen around them, and take no room while there are none. */
export const renderInline: RenderFeed = ({ data, keyExtractor, renderItem }) =>
  data.map((item, index) => <Fragment key={keyExtractor(item)}>{renderItem({ index, item })}</Fragment>);
