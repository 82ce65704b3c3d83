import { ANSWER_TIMEOUT_MS } from '@platform/network/answerTimeout';
import { createContext, type PropsWithChildren, use, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useLasting } from '@/core/utilities/useLasting';

/** Whether a page lies so far below the one on show that it gives up its content. */
export const FarBelow = createContext(false);

const Places = createContext<Map<string, number> | undefined>(undefined);

/**
 * The place that a shopper has chosen in a part of a page, such as the picture of a gallery: the one to begin with, and
 * the function that notes another. It lasts while the page gives up its content.
 */
export function usePlace(name: string): [first: number, note: (place: number) => void] {
  const places = use(Places);
  const [first] = useState(() => places?.get(name) ?? 0);
  return [first, (place) => void places?.set(name, place)];
}

/**
 * The scrolling part of a page that a shopper opens again and again. Far below other pages it is given up, and only its room
 * stays: the page is in the same place when somebody returns. What else must last is state of the page around it, or noted by `usePlace`.
 */
export function PageContent({ children }: PropsWithChildren) {
  const isFar = use(FarBelow);
  const [places] = useState(() => new Map<string, number>());
  const [height, setHeight] = useState(0);
  const [isHeld, setHeld] = useState(false);
  if (isFar && !isHeld) setHeld(true);
  // Parts that have to ask their service again need their room until it has answered.
  const isBack = useLasting(isHeld && !isFar, ANSWER_TIMEOUT_MS);
  if (isBack) setHeld(false);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // In a browser, the content of a hidden page has no height.
    if (layout.height > 0) setHeight(layout.height);
  };
  return (
    <View onLayout={measure} style={isHeld && { minHeight: height }}>
      {!isFar && <Places value={places}>{children}</Places>}
    </View>
  );
}
