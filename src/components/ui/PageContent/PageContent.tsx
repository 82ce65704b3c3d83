import { useIsFetching } from '@tanstack/react-query';
import { createContext, type PropsWithChildren, use, useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useLasting } from '@/core/utilities/useLasting';

/** Whether a page lies so far below the visible one that it gives up its content. */
export const FarBelow = createContext(false);

const Notes = createContext<Map<string, unknown> | undefined>(undefined);

/**
 * A shopper's choice in a part of a page, such as the image of a gallery: the one to begin with, and the function that
 * notes another. It lasts while the page gives up its content.
 */
export function useNoted<T>(name: string, initial: T): [first: T, note: (value: T) => void] {
  const notes = use(Notes);
  // A name stands for one kind of value.
  const [first] = useState(() => (notes?.has(name) ? (notes.get(name) as T) : initial));
  return [first, (value) => void notes?.set(name, value)];
}

/** State that is noted, too. */
export function useNotedState<T>(name: string, initial: T): [value: T, setValue: (value: T) => void] {
  const [first, note] = useNoted(name, initial);
  const [value, setValue] = useState(first);
  const change = (next: T) => {
    note(next);
    setValue(next);
  };
  return [value, change];
}

/** Ends the hold of a page's room once its parts, which may have to ask their services again, have their responses. */
function Hold({ onEnd }: { onEnd: () => void }) {
  const isComplete = useLasting(useIsFetching() === 0, ONE_SECOND_IN_MS);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (isComplete) end();
  }, [isComplete]);
  return null;
}

/** Lets the parts of a page know one another's notes. */
export function SharedNotes({ children }: PropsWithChildren) {
  const [notes] = useState(() => new Map<string, unknown>());
  return <Notes value={notes}>{children}</Notes>;
}

/**
 * The scrolling part of a page that a shopper opens again and again. Far below other pages it is given up, and only its
 * room stays: the page is in the same place when somebody returns. State that must last stands in the page around it, or
 * is noted by `useNotedState`.
 */
export function PageContent({ children }: PropsWithChildren) {
  const isFar = use(FarBelow);
  const shared = use(Notes);
  const [own] = useState(() => new Map<string, unknown>());
  const [height, setHeight] = useState(0);
  const [isHeld, setHeld] = useState(false);
  if (isFar && !isHeld) setHeld(true);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  return (
    <View onLayout={measure} style={isHeld && { minHeight: height }}>
      {!isFar && <Notes value={shared ?? own}>{children}</Notes>}
      {isHeld && !isFar && <Hold onEnd={() => setHeld(false)} />}
    </View>
  );
}
