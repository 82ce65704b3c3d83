import { type ComponentProps, startTransition, useEffect, useState } from 'react';
import { View } from 'react-native';
import { getHeight } from './knownHeights';
import { SteadyPost } from './SteadyPost';

/** A row of a feed: its post, or an empty view of the same height while the post is out of reach. */
export function FeedRow(post: ComponentProps<typeof SteadyPost>) {
  const { id, rows } = post;
  const [isDrawn, setDrawn] = useState(true);
  useEffect(() => rows.watch(() => startTransition(() => setDrawn(rows.isDrawn(id)))), [id, rows]);
  if (!isDrawn) return <View style={{ height: getHeight(id) }} />;
  return <SteadyPost {...post} />;
}
