import { type ComponentProps, startTransition } from 'react';
import { ScrollView } from 'react-native';

/** Moves on while the rows that come into reach are drawn: they are drawn bit by bit, in time for when they are seen. */
export const SteadyScrollView = ({ onScroll, ...view }: ComponentProps<typeof ScrollView>) => (
  <ScrollView
    {...view}
    onScroll={(event) => startTransition(() => onScroll?.(event))}
    // In every frame; a browser's view is otherwise silent until it rests.
    scrollEventThrottle={1}
  />
);
