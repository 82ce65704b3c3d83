import { type ComponentProps, startTransition, useEffect, useState } from 'react';
import { View } from 'react-native';
import { getHeight } from './knownHeights';
import type { Rows } from './rows';
import { SteadyPost } from './SteadyPost';

type Props = ComponentProps<typeof SteadyPost> & { rows: Rows };

/** A row of a feed: its post, or an empty view of the same height while the post is out of reach. */
export function FeedRow({ rows, ...post }: Props) {
  const { id } = post;
  const [isDrawn, setDrawn] = useState(true);
  useEffect(() => rows.watch(() => startTransition(() => setDrawn(rows.isDrawn(id)))), [id, rows]);
  if (!isDrawn) return <View style={{ height: getHeight(id) }} />;
  return <SteadyPost {...post} />;
}
