import { type PropsWithChildren, useEffect, useState } from 'react';
import { View } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';

type Props = PropsWithChildren<{
  id: string;
  /** Of the posts that were drawn before, by their ids. */
  heights: Map<string, number>;
}>;

/** A post that was read keeps its room until all of it is there again: what lies around it must not jump. */
export function SteadyPost({ children, heights, id }: Props) {
  const [minHeight, setMinHeight] = useState(() => heights.get(id));
  useEffect(() => {
    const timer = setTimeout(() => setMinHeight(undefined), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View onLayout={({ nativeEvent }) => heights.set(id, nativeEvent.layout.height)} style={{ minHeight }}>
      {children}
    </View>
  );
}

/** By then a widget that takes less room than before has nothing more to come. */
const PATIENCE_MS = 3 * ONE_SECOND_IN_MS;
