import { type ComponentProps, startTransition } from 'react';
import { ScrollView } from 'react-native';

/** A scroll view that keeps moving while new rows are drawn: this is done bit by bit, before the rows are seen. */
export const SteadyScrollView = ({ onScroll, ...view }: ComponentProps<typeof ScrollView>) => (
  <ScrollView
    {...view}
    onScroll={(event) => startTransition(() => onScroll?.(event))}
    // Reports every frame: a browser's view otherwise reports only when it has come to rest.
    scrollEventThrottle={1}
  />
);
