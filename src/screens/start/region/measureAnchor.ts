import { measureOnScreen } from '@platform/layout/measureOnScreen';
import type { ScreenRect } from '@platform/layout/measureOnScreen.types';
import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The position that a popover is attached to: the bottom edge of the pressed view. */
export type AnchorRect = ScreenRect;

export async function measureAnchor(ref: RefObject<View | null>): Promise<AnchorRect | undefined> {
  const view = ref.current;
  if (!view?.measureInWindow) return undefined;
  return new Promise((resolve) =>
    measureOnScreen(view, ({ x, y, width, height }) => resolve({ x, y: y + height, width, height: 1 })),
  );
}
