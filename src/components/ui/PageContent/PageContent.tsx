import { useIsFetching } from '@tanstack/react-query';
import { createContext, type PropsWithChildren, use, useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';

/** Whether a page is so far below the visible one that it unmounts its content. */
export const FarBelow = createContext(false);

const Notes = createContext<Map<string, unknown> | undefined>(undefined);

/**
 * Returns the initial value of a shopper's selection in a part of a page, such as a gallery's image, and the function
 * that stores another. It persists while the page's content is unmounted.
 */
export function useSavedValue<T>(name: string, initial: T): [first: T, note: (value: T) => void] {
  const notes = use(Notes);
  // A name is always used for the same type of value.
  const [first] = useState(() => (notes?.has(name) ? (notes.get(name) as T) : initial));
  return [first, (value) => void notes?.set(name, value)];
}

/** A `useState` whose value persists while the page's content is unmounted. */
export function useSavedState<T>(name: string, initial: T): [value: T, setValue: (value: T) => void] {
  const [first, note] = useSavedValue(name, initial);
  const [value, setValue] = useState(first);
  const change = (next: T) => {
    note(next);
    setValue(next);
  };
  return [value, change];
}

/** Stops reserving the page's height after its parts, which may have to load again, have their data. */
function Reservation({ onEnd }: { onEnd: () => void }) {
  const isComplete = useIsTrueFor(useIsFetching() === 0, ONE_SECOND_IN_MS);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (isComplete) end();
  }, [isComplete]);
  return null;
}

/** Shares the stored selections among the parts of a page. */
export function SharedNotes({ children }: PropsWithChildren) {
  const [notes] = useState(() => new Map<string, unknown>());
  return <Notes value={notes}>{children}</Notes>;
}

/**
 * The scrolling part of a page that a shopper opens again and again. Far below other pages it is unmounted, and only
 * its height is reserved, so that the scroll position stays. State that must persist belongs in the page around it, or
 * in `useSavedState`.
 */
export function PageContent({ children }: PropsWithChildren) {
  const isFar = use(FarBelow);
  const shared = use(Notes);
  const [own] = useState(() => new Map<string, unknown>());
  const [height, setHeight] = useState(0);
  const [isReserved, setReserved] = useState(false);
  if (isFar && !isReserved) setReserved(true);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  return (
    <View onLayout={measure} style={isReserved && { minHeight: height }}>
      {!isFar && <Notes value={shared ?? own}>{children}</Notes>}
      {isReserved && !isFar && <Reservation onEnd={() => setReserved(false)} />}
    </View>
  );
}
