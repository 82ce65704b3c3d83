import { useIsFetching } from '@tanstack/react-query';
import { createContext, type PropsWithChildren, use, useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';

/** True for pages deep in the stack, which unmount their content. */
export const ContentUnmountedContext = createContext(false);

const SavedValues = createContext<Map<string, unknown> | undefined>(undefined);

/**
 * Returns the saved value of a selection, such as a gallery's index, and the function that saves it. It persists while
 * the page's content is unmounted. Saving doesn't rerender; for that, use `useRetainedState`.
 */
export function useRetainedValue<T>(name: string, initial: T): [initialValue: T, save: (value: T) => void] {
  const savedValues = use(SavedValues);
  // A name is always used for the same type of value.
  const [first] = useState(() => (savedValues?.has(name) ? (savedValues.get(name) as T) : initial));
  return [first, (value) => void savedValues?.set(name, value)];
}

/** A `useState` whose value persists while the page's content is unmounted. */
export function useRetainedState<T>(name: string, initial: T): [value: T, setValue: (value: T) => void] {
  const [first, save] = useRetainedValue(name, initial);
  const [value, setValue] = useState(first);
  const change = (next: T) => {
    save(next);
    setValue(next);
  };
  return [value, change];
}

/** Calls `onEnd` when the remounted content has loaded its data, so that its height is no longer reserved. */
function HeightReservation({ onEnd }: { onEnd: () => void }) {
  const isComplete = useIsTrueFor(useIsFetching() === 0, ONE_SECOND_IN_MS);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (isComplete) end();
  }, [isComplete]);
  return null;
}

/** Shares saved values among several `PageContent` components. */
export function RetainedValuesProvider({ children }: PropsWithChildren) {
  const [savedValues] = useState(() => new Map<string, unknown>());
  return <SavedValues value={savedValues}>{children}</SavedValues>;
}

/**
 * The scrolling content of a page. It is unmounted while the page is deep in the stack, with its height reserved to
 * preserve the scroll position. Put state that must persist in the parent, or in `useRetainedState`.
 */
export function PageContent({ children }: PropsWithChildren) {
  const isUnmounted = use(ContentUnmountedContext);
  const sharedValues = use(SavedValues);
  const [ownValues] = useState(() => new Map<string, unknown>());
  const [height, setHeight] = useState(0);
  const [isReserved, setReserved] = useState(false);
  if (isUnmounted && !isReserved) setReserved(true);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  return (
    <View onLayout={measure} style={isReserved && { minHeight: height }}>
      {!isUnmounted && <SavedValues value={sharedValues ?? ownValues}>{children}</SavedValues>}
      {isReserved && !isUnmounted && <HeightReservation onEnd={() => setReserved(false)} />}
    </View>
  );
}
